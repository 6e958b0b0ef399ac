#pragma once

#include <cctype>
#include <charconv>
#include <cmath>
#include <concepts>
#include <cstdint>
#include <cstdlib>
#include <limits>
#include <string>
#include <string_view>

/// What libc++ 19 lacks.
namespace Engine::Std {

/// The longest text from `at` on that is a number without a sign, such as "12.50e3": there the digits are
/// 1250, and they stand for 1250 times ten to the power of 1.
struct WrittenNumber {
    const char* end = nullptr; ///< none if there is no number
    std::uint64_t digits = 0;
    int power = 0;
    bool isWhole = true; ///< false if `digits` or `power` have no room for all of it

    WrittenNumber(const char* at, const char* last) {
        const auto isDigit = [&] { return at != last && *at >= '0' && *at <= '9'; };
        const auto takeDigits = [&](int powerOfEach) {
            for (; isDigit(); end = ++at) {
                if (digits < 1'000'000'000'000'000'000) {
                    digits = digits * 10 + std::uint64_t(*at - '0');
                    power += powerOfEach;
                } else {
                    isWhole = false;
                }
            }
        };
        takeDigits(0);
        if (at != last && *at == '.') {
            ++at;
            if (end) end = at;
            takeDigits(-1);
        }
        if (!end || at == last || (*at != 'e' && *at != 'E')) return;
        ++at;
        const bool isDown = at != last && *at == '-';
        if (at != last && (*at == '-' || *at == '+')) ++at;
        int exponent = 0;
        for (; isDigit(); end = ++at) {
            if (exponent < 1000)
                exponent = exponent * 10 + (*at - '0');
            else
                isWhole = false;
        }
        power += isDown ? -exponent : exponent;
    }

    /// As long as digits and power of ten are numbers without a remainder in T, one operation rounds right.
    /// That holds for nearly all that the game reads, and takes a fraction of strtod's time.
    template <std::floating_point T> bool IsEasy() const {
        constexpr int mostTens = std::numeric_limits<T>::digits == 24 ? 10 : 22;
        return isWhole && digits <= 1ull << std::numeric_limits<T>::digits && std::abs(power) <= mostTens;
    }
};

/// Where the word ends that stands at `at`, in small letters or large; null if it doesn't.
inline const char* AfterWord(const char* at, const char* last, std::string_view word) {
    for (char letter : word)
        if (at == last || (*at++ | 0x20) != letter) return nullptr;
    return at;
}

/// "inf", "infinity", "nan" and "nan(note)", the other things that a number can be.
template <std::floating_point T> const char* ReadWord(const char* at, const char* last, T& value) {
    if (const char* end = AfterWord(at, last, "inf")) {
        value = std::numeric_limits<T>::infinity();
        const char* longEnd = AfterWord(end, last, "inity");
        return longEnd ? longEnd : end;
    }
    const char* end = AfterWord(at, last, "nan");
    if (!end) return nullptr;
    value = std::numeric_limits<T>::quiet_NaN();
    if (end == last || *end != '(') return end;
    const char* note = end + 1;
    while (note != last && (std::isalnum(static_cast<unsigned char>(*note)) || *note == '_')) ++note;
    return note != last && *note == ')' ? note + 1 : end;
}

template <std::floating_point T>
std::from_chars_result from_chars(const char* first, const char* last, T& value) {
    const bool isNegative = first != last && *first == '-';
    const WrittenNumber written(first + isNegative, last);
    const char* end = written.end;
    T number;
    if (!end) {
        end = ReadWord(first + isNegative, last, number);
        if (!end) return {first, std::errc::invalid_argument};
    } else if (written.IsEasy<T>()) {
        T tens = 1;
        for (int i = std::abs(written.power); i; --i) tens *= 10;
        number = written.power < 0 ? T(written.digits) / tens : T(written.digits) * tens;
    } else {
        const std::string text(first + isNegative, end);
        if constexpr (std::same_as<T, float>)
            number = std::strtof(text.c_str(), nullptr);
        else
            number = std::strtod(text.c_str(), nullptr);
        if (std::isinf(number) || (number == 0 && written.digits))
            return {end, std::errc::result_out_of_range};
    }
    value = isNegative ? -number : number;
    return {end, std::errc()};
}

} // namespace Engine::Std
