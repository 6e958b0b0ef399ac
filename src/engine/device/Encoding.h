#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Engine {

/// 32 lower-case hexadecimal digits. For names and checks, not for secrets.
std::string Md5(std::string_view bytes);

/// Padded, without line breaks.
std::string ToBase64(std::string_view bytes);
/// None unless the whole text is what `ToBase64` could have made.
std::optional<std::string> FromBase64(std::string_view text);

} // namespace Engine
