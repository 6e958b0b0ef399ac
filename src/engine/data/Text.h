#pragma once

#include <charconv>
#include <concepts>
#include <string>
#include <string_view>

namespace Engine {

namespace Detail {
inline void Append(std::string& to, std::string_view part) { to += part; }
inline void Append(std::string& to, const char* part) { to += part ? part : "none"; }
inline void Append(std::string& to, char part) { to += part; }
inline void Append(std::string& to, bool part) { to += part ? "true" : "false"; }
template <class T>
    requires std::integral<T> || std::floating_point<T>
void Append(std::string& to, T part) {
    char digits[64];
    to.append(digits, std::to_chars(digits, digits + sizeof digits, part).ptr);
}
} // namespace Detail

/// Joins words and numbers: Text("ball ", 3, " of ", count). Floats take the shortest form that reads back
/// equal.
template <class... Parts> std::string Text(const Parts&... parts) {
    std::string joined;
    (Detail::Append(joined, parts), ...);
    return joined;
}

} // namespace Engine
