#include "engine/home/browser/std/FloatFromChars.h"

#include "engine/data/Text.h"
#include <gtest/gtest.h>
#include <sstream>

namespace {

template <class T> std::string Told(const std::string& text, std::from_chars_result result, T value) {
    return Engine::Text(text, ": ", double(value), " in ", result.ptr - text.data(), " letters, ",
                        int(result.ec));
}

template <class T> void ExpectTheSame(const std::string& text) {
    T value = 7, real = 7;
    const auto result = Engine::Std::from_chars(text.data(), text.data() + text.size(), value);
    const auto realResult = std::from_chars(text.data(), text.data() + text.size(), real);
    EXPECT_EQ(Told(text, result, value), Told(text, realResult, real));
}

} // namespace

/// The desktop's library can do what is made up for in a browser.
TEST(FloatFromChars, ReadsLikeTheStandardLibrary) {
    const std::string zeros(400, '0');
    std::istringstream words(
        "- . -. +1 --1 0x10 1 -0 1. -.5 12.50e3 1e5x 1e 1e+ 1E-5 0.1 16777217 9007199254740993 "
        "1234567890123456789012 3.4028236e38 1e39 1e400 -1e-400 4.9e-324 0e999 1e99999999999 "
        "in inf -INFINITY infinit nan -nan(a_1)x nan(a-) 1" +
        zeros + "e-400 0." + zeros + "1e401");
    for (std::string word; words >> word;) {
        ExpectTheSame<double>(word);
        ExpectTheSame<float>(word);
    }
    ExpectTheSame<float>("");
    ExpectTheSame<float>(" 1");
}
