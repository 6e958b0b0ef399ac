#pragma once

#include <charconv>
#include <cmath>
#include <optional>
#include <string_view>
#include <vector>

/// Takes texts apart. The parts point into the text that was given.
namespace KOZ::TextParts {

/// Without those characters at both ends.
inline std::string_view Trim(std::string_view text, std::string_view away = " \t\r\n") {
    const size_t first = text.find_first_not_of(away);
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(away) + 1 - first);
}

/// At each of the `separators`; empty parts are left out.
inline std::vector<std::string_view> Split(std::string_view text, std::string_view separators) {
    std::vector<std::string_view> parts;
    for (size_t start = 0; (start = text.find_first_not_of(separators, start)) != text.npos;) {
        parts.push_back(text.substr(start, text.find_first_of(separators, start) - start));
        start += parts.back().size();
    }
    return parts;
}

/// None unless all of the text is one number that fits.
template <class Number> std::optional<Number> ToNumber(std::string_view text) {
    Number number{};
    const auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (problem != std::errc() || end != text.data() + text.size() || !std::isfinite(number))
        return std::nullopt;
    return number;
}

} // namespace KOZ::TextParts
