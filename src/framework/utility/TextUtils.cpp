/*
 * Compares and cleans texts byte by byte, and hands the checksum to the engine.
 */
#include "framework/utility/TextUtils.h"

#include "engine/device/Encoding.h"

namespace KOZ {

bool TextUtils::EqualIgnoringCase(std::string_view a, std::string_view b) {
    // Only A to Z are folded; other bytes, such as those of accented letters, must match exactly.
    auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 'a' - 'A') : c; };
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [&](char x, char y) { return lower(x) == lower(y); });
}

std::string TextUtils::UnencodeHtml(std::string text) {
    // After an erasure start stays, so a neighbouring reference is found next: "It&#39;s" becomes
    // "Its". Named ones such as "&amp;" stay.
    for (size_t start = 0; (start = text.find("&#", start)) != text.npos;) {
        size_t end = text.find(';', start);
        if (end == text.npos) break;
        text.erase(start, end + 1 - start);
    }
    return text;
}

std::string TextUtils::Md5Sum(std::string_view text) { return Engine::Md5(text); }

} // namespace KOZ
