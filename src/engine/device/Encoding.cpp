/*
 * Computes MD5 sums and converts bytes to and from Base64. Md5 feeds blocks of 64 bytes to
 * AddBlock, which updates a running sum of four words, and writes that sum as hexadecimal digits
 * at the end. Both Base64 directions work on groups of three bytes and four digits, with the
 * decoding table derived from the digits that the encoder uses.
 */
#include "engine/device/Encoding.h"

#include <bit>
#include <cstring>

namespace Engine {
namespace {

constexpr std::string_view base64Digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// Digit to value, the reverse of `base64Digits`; -1 marks every other byte, and FromBase64 relies
// on its sign.
constexpr std::array<signed char, 256> base64Values = [] {
    std::array<signed char, 256> values{};
    values.fill(-1);
    for (std::size_t i = 0; i < base64Digits.size(); ++i) values[std::size_t(base64Digits[i])] = char(i);
    return values;
}();

// The tables of RFC 1321: turns of each round, and the sines that are mixed in.
constexpr int turns[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
const std::array<std::uint32_t, 64> sines = [] {
    std::array<std::uint32_t, 64> values{};
    for (int i = 0; i < 64; ++i)
        values[std::size_t(i)] = std::uint32_t(std::floor(std::abs(std::sin(i + 1.0)) * 0x1p32));
    return values;
}();

using Sum = std::array<std::uint32_t, 4>;

void AddBlock(Sum& sum, const char* block) {
    std::uint32_t words[16];
    std::memcpy(words, block, sizeof words); // little-endian, like every device the game runs on
    // Works on a copy, because the sum from before the block is added again at the end.
    auto [a, b, c, d] = sum;
    for (int i = 0; i < 64; ++i) {
        const int round = i / 16;
        // All four rounds' mixtures and word indexes are computed each time, and `round` picks one
        // of each.
        const std::uint32_t mixed[] = {(b & c) | (~b & d), (d & b) | (~d & c), b ^ c ^ d, c ^ (b | ~d)};
        const int word[] = {i, 5 * i + 1, 3 * i + 5, 7 * i};
        const std::uint32_t turned = std::rotl(
            a + mixed[round] + sines[std::size_t(i)] + words[word[round] % 16], turns[round][i % 4]);
        // Read from the inside: b takes the new value, c the old b, d the old c and a the old d.
        a = std::exchange(d, std::exchange(c, std::exchange(b, b + turned)));
    }
    sum[0] += a, sum[1] += b, sum[2] += c, sum[3] += d;
}

} // namespace

std::string Md5(std::string_view bytes) {
    Sum sum{0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    std::size_t done = 0;
    for (; done + 64 <= bytes.size(); done += 64) AddBlock(sum, bytes.data() + done);

    std::string rest(bytes.substr(done));
    // The padding is one marker byte, zeros up to 56 bytes past a multiple of 64, then the length
    // in bits as 8 bytes. A rest of 60 bytes doesn't leave room for that, so it grows to 128 and
    // makes two blocks.
    rest += char(0x80);
    while (rest.size() % 64 != 56) rest += '\0';
    const std::uint64_t bits = std::uint64_t(bytes.size()) * 8;
    rest.append(reinterpret_cast<const char*>(&bits), sizeof bits);
    for (done = 0; done < rest.size(); done += 64) AddBlock(sum, rest.data() + done);

    std::string digits;
    for (int i = 0; i < 16; ++i) {
        // Lowest byte of each word first, as MD5 prints its sum.
        const std::uint32_t byte = sum[std::size_t(i / 4)] >> (i % 4 * 8) & 0xff;
        digits += "0123456789abcdef"[byte >> 4];
        digits += "0123456789abcdef"[byte & 15];
    }
    return digits;
}

std::string ToBase64(std::string_view bytes) {
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (std::size_t i = 0; i < bytes.size(); i += 3) {
        std::uint32_t three = 0;
        for (std::size_t k = 0; k < 3; ++k) {
            three = three << 8 | (i + k < bytes.size() ? static_cast<unsigned char>(bytes[i + k]) : 0);
        }
        for (int k = 0; k < 4; ++k) text += base64Digits[three >> (18 - 6 * k) & 63];
    }
    // One byte over makes two '=', two bytes over make one. "A" is first encoded as "QQAA", where
    // the zero filling gave the last two digits, and becomes "QQ==".
    const std::size_t missing = (3 - bytes.size() % 3) % 3;
    text.replace(text.size() - missing, missing, missing, '=');
    return text;
}

std::optional<std::string> FromBase64(std::string_view text) {
    if (text.size() % 4 != 0) return {};
    const std::size_t missing = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
    std::string bytes(text.size() / 4 * 3, '\0');
    char* to = bytes.data();
    int all = 0; // below 0 once there was something else than digits
    const auto decode = [&](const char* digits) {
        int bits = 0;
        // A -1 sets all bits, and later shifts keep the number negative; four valid digits fill
        // only 24 bits and never reach the sign. So one test after the loop is enough.
        for (int i = 0; i < 4; ++i) bits = bits << 6 | base64Values[static_cast<unsigned char>(digits[i])];
        for (int shift : {16, 8, 0}) *to++ = char(bits >> shift);
        all |= bits;
    };
    // The last group is decoded apart when it is padded, because '=' anywhere else must count as a
    // wrong character.
    const std::size_t whole = text.size() - (missing ? 4 : 0);
    for (std::size_t i = 0; i < whole; i += 4) decode(&text[i]);
    if (missing) {
        std::string last(text.substr(whole));
        // Puts the digit for zero in place of each '=', so the group still yields three bytes, of
        // which the surplus is removed below.
        decode(last.replace(4 - missing, missing, missing, base64Digits[0]).c_str());
    }
    if (all < 0) return {};
    for (std::size_t i = 0; i < missing; ++i) {
        // "QR==" decodes to 0x41, 0x10, 0; the 0x10 is refused, as ToBase64 writes "QQ==" for that
        // byte.
        if (bytes.back() != 0) return {}; // bits that belong to no byte
        bytes.pop_back();
    }
    return bytes;
}

} // namespace Engine
