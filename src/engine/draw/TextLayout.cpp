#include "engine/draw/TextLayout.h"

#include "engine/draw/Font.h"

namespace Engine {

constexpr int mostLetters = 8000;  // more than any screen can show
constexpr int fitSteps = 12;       // halvings of the size's range: finer than anyone can see
constexpr float tolerance = 1e-4f; // parts of a line; the text itself made the box when it just fits

uint32_t TakeLetter(std::string_view& text) {
    const auto first = uint8_t(text[0]);
    const size_t length = first < 0x80       ? 1
                          : first >> 5 == 6  ? 2
                          : first >> 4 == 14 ? 3
                          : first >> 3 == 30 ? 4
                                             : 0;
    if (length == 0 || text.size() < length) return text.remove_prefix(1), '?';
    uint32_t code = length == 1 ? first : first & (0x7fu >> length);
    for (size_t i = 1; i < length; ++i) {
        if ((uint8_t(text[i]) & 0xc0) != 0x80) return text.remove_prefix(i), '?';
        code = code << 6 | (uint8_t(text[i]) & 0x3f);
    }
    text.remove_prefix(length);
    return code;
}

namespace {

constexpr std::pair<std::string_view, std::string_view> colorNames[] = {
    {"white", "FFFFFF"},  {"black", "000000"},  {"red", "FF0000"},    {"green", "008000"}, {"blue", "0000FF"},
    {"yellow", "FFFF00"}, {"orange", "FFA500"}, {"purple", "800080"}, {"grey", "808080"}};

bool IsBlank(uint32_t code) { return code == ' '; }

/// Reads a tag at the start of `text`; false when there is none.
bool TakeTag(std::string_view& text, int& bold, std::vector<Color>& colors) {
    const size_t end = text.substr(0, 40).find('>');
    if (end == text.npos) return false;
    std::string_view tag = text.substr(1, end - 1);
    if (tag == "b")
        ++bold;
    else if (tag == "/b" && bold > 0)
        --bold;
    else if (tag == "/color" && colors.size() > 1)
        colors.pop_back();
    else if (tag.starts_with("color=")) {
        tag.remove_prefix(6);
        for (const auto& [name, hex] : colorNames)
            if (tag == name) tag = hex;
        Color color;
        if (!ColorFromText(tag, color)) return false;
        colors.push_back(color);
    } else
        return false;
    text.remove_prefix(end + 1);
    return true;
}

} // namespace

void TextLayout::Set(const std::string& newText, const TextStyle& newStyle, const Rect& newBox) {
    if (isSet && text == newText && style == newStyle && box == newBox) return;
    if (!isSet || text != newText || style.bold != newStyle.bold || style.tags != newStyle.tags ||
        style.color != newStyle.color) {
        text = newText;
        style = newStyle;
        Parse();
    }
    isSet = true;
    style = newStyle;
    box = newBox;
    size = style.size;
    fits = Break(size);
    if (style.bestFit && !fits) {
        float low = std::min(style.smallest, style.size), high = style.size;
        for (int i = 0; i < fitSteps; ++i) {
            const float middle = (low + high) / 2;
            (Break(middle) ? low : high) = middle;
        }
        size = low;
        fits = Break(size);
    }
    Place();
}

void TextLayout::Parse() {
    letters.clear();
    int bold = style.bold;
    std::vector<Color> colors{style.color};
    for (std::string_view rest = text; !rest.empty();) {
        if (style.tags && rest[0] == '<' && TakeTag(rest, bold, colors)) continue;
        if (letters.size() == mostLetters) {
            Log::Warning(Text("a text of ", text.size(), " bytes is cut after ", mostLetters,
                              " letters: ", text.substr(0, 40), "…"));
            break;
        }
        const uint32_t code = TakeLetter(rest);
        if (code != '\r') letters.push_back({code == '\t' ? ' ' : code, bold > 0, colors.back(), {}});
    }
}

bool TextLayout::Break(float atSize) {
    const float room = style.wraps && box.width > 0 ? box.width / atSize + tolerance : 1e9f;
    lines.clear();
    width = 0;
    Line line{0, 0, 0};
    float pen = 0, beforeBlank = 0;
    int breakAt = -1; // the first letter of the last word that may go down
    bool wordsFit = true;
    auto endLine = [&](int next, float lineWidth) {
        lines.push_back({line.first, next, lineWidth});
        width = std::max(width, lineWidth);
        line.first = next;
    };
    for (int i = 0; i < int(letters.size()); ++i) {
        Letter& letter = letters[size_t(i)];
        if (letter.code == '\n') {
            letter.at.x = pen;
            endLine(i + 1, pen);
            pen = 0;
            breakAt = -1;
            continue;
        }
        if (i > line.first) {
            const Letter& before = letters[size_t(i - 1)];
            if (before.bold == letter.bold) pen += Font::Kerning(before.code, letter.code, letter.bold);
            if (IsBlank(before.code) && !IsBlank(letter.code)) breakAt = i;
        }
        if (IsBlank(letter.code) && (i == line.first || !IsBlank(letters[size_t(i - 1)].code)))
            beforeBlank = pen;
        letter.at.x = pen;
        pen += Font::Advance(letter.code, letter.bold);
        if (pen <= room || IsBlank(letter.code) || i == line.first) continue;
        if (breakAt < 0) { // a word longer than the line
            wordsFit = false;
            endLine(i, letter.at.x);
            i = i - 1;
        } else {
            const int next = breakAt;
            endLine(next, beforeBlank);
            i = next - 1;
        }
        pen = 0;
        breakAt = -1;
    }
    if (line.first < int(letters.size()) || letters.empty() || letters.back().code == '\n')
        endLine(int(letters.size()), pen);
    width *= atSize;
    height = atSize * Font::lineHeight * (1 + float(lines.size() - 1) * style.lineSpacing);
    return wordsFit && (box.width <= 0 || width <= box.width + tolerance * atSize) &&
           (box.height <= 0 || height <= box.height + tolerance * atSize);
}

/// Where a line of that width begins.
static float LeftOf(const Rect& box, TextAlign align, float width) {
    return box.x + (box.width - width) * float(int(align) % 3) / 2;
}

/// Where lines that are so high together begin.
static float TopOf(const Rect& box, TextAlign align, float height) {
    const int row = int(align) / 3;
    return box.y + (row == 0 ? box.height : row == 1 ? (box.height + height) / 2 : height);
}

void TextLayout::Place() {
    float y = TopOf(box, style.align, height) - Font::ascent * size;
    for (const Line& line : lines) {
        const float x = LeftOf(box, style.align, line.width * size);
        for (int i = line.first; i < line.next; ++i) {
            Letter& letter = letters[size_t(i)];
            letter.at = {x + letter.at.x * size, y};
        }
        y -= Font::lineHeight * size * style.lineSpacing;
    }
}

Vec2 TextLayout::CaretAt(int index) const {
    const float low = Font::descent * size;
    if (letters.empty() || index >= int(letters.size())) {
        if (letters.empty() || letters.back().code == '\n') {
            const float top = TopOf(box, style.align, height);
            return {LeftOf(box, style.align, 0),
                    top - Font::lineHeight * size * (1 + float(lines.size() - 1) * style.lineSpacing)};
        }
        const Letter& last = letters.back();
        return {last.at.x + Font::Advance(last.code, last.bold) * size, last.at.y - low};
    }
    const Letter& letter = letters[size_t(std::max(index, 0))];
    return {letter.at.x, letter.at.y - low};
}

float TextLayout::CaretHeight() const { return Font::lineHeight * size; }

} // namespace Engine
