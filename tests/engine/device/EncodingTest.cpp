#include "engine/device/Encoding.h"

#include <gtest/gtest.h>

using namespace Engine;

TEST(Md5, MatchesKnownSums) {
    const std::pair<std::string, std::string> sums[] = {
        {"", "d41d8cd98f00b204e9800998ecf8427e"},
        {"abc", "900150983cd24fb0d6963f7d28e17f72"},
        {"12345678901234567890123456789012345678901234567890123456789012345678901234567890",
         "57edf4a22be3c955ac49da2e2107b67a"},
        {std::string(55, 'a'), "ef1772b6dff9a122358552954ad0df65"}, // the last that fits one block
        {std::string(56, 'a'), "3b0c8ac703f828b04c6c197006d17218"},
        {std::string(64, 'a'), "014842d480b571495a4a0363793f7367"},
    };
    for (const auto& [text, sum] : sums) EXPECT_EQ(Md5(text), sum) << text;
}

TEST(Base64, KeepsBytesAndRefusesAllElse) {
    const std::pair<std::string, std::string> pairs[] = {{"", ""},
                                                         {"f", "Zg=="},
                                                         {"fo", "Zm8="},
                                                         {"foo", "Zm9v"},
                                                         {std::string("\xff\x00\xfe\x3e", 4), "/wD+Pg=="}};
    for (const auto& [bytes, text] : pairs) {
        EXPECT_EQ(ToBase64(bytes), text);
        EXPECT_EQ(FromBase64(text), bytes);
    }
    for (const char* text :
         {"Zg", "Zg=", "Zg==\n", "Z=g=", "====", "Zm9v=", "Zm 8", "Zm8=Zm8=", "Zh==", "Zm9=", "Zm9\xe4"}) {
        EXPECT_EQ(FromBase64(text), std::nullopt) << text;
    }
}
