#pragma once

#include "engine/Engine.h"

namespace Engine {

enum class TextAlign {
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
};

struct TextStyle {
    float size = 0.5f; ///< of the letters, in units of the box
    bool bold = false;
    bool wraps = true;
    /// The largest size from `smallest` to `size` at which all fits.
    bool bestFit = false;
    float smallest = 0.1f;
    float lineSpacing = 1;
    TextAlign align = TextAlign::Center;
    Color color{0.23f, 0.14f, 0.27f, 1}; ///< plum
    float outline = 0;                   ///< its width, as a part of the letters' size; 0 is none
    Color outlineColor;                  ///< white
    Vec2 shadow;                         ///< how far it falls, as parts of the letters' size; 0 is none
    Color shadowColor{0.23f, 0.14f, 0.27f, 0.4f};
    bool tags = true; ///< false: <b> is text like any other

    bool operator==(const TextStyle&) const = default;
    FIELDS(size, bold, wraps, bestFit, smallest, lineSpacing, align, color, outline, outlineColor, shadow,
           shadowColor, tags)
};

/// Takes the next letter off a UTF-8 text. Broken bytes read as '?'.
uint32_t TakeLetter(std::string_view& text);

/// A text set into a box, for the world and the UI alike. Understands <b>…</b> and <color=#FF7E66>…</color>
/// (also names such as red), which nest; anything else in angle brackets is text.
class TextLayout {
public:
    /// Sets the text anew when something changed. Without a size (0) the box grows with the text; a height of
    /// 0 wraps at the width only. The box's place matters for the letters' places alone.
    void Set(const std::string& text, const TextStyle& style, const Rect& box);

    float FontSize() const { return size; }       ///< after best fit
    Vec2 Size() const { return {width, height}; } ///< of what is written
    int LineCount() const { return int(lines.size()); }
    /// All of it is inside the box.
    bool Fits() const { return fits; }
    /// Where a caret before the letter `index` has its lower end; the tags don't count.
    Vec2 CaretAt(int index) const;
    float CaretHeight() const;

    struct Letter {
        uint32_t code;
        bool bold;
        Color color;
        Vec2 at; ///< start on its line
    };
    const std::vector<Letter>& Letters() const { return letters; }
    const TextStyle& Style() const { return style; }

private:
    struct Line {
        int first, next; ///< letters
        float width;
    };
    void Parse();
    bool Break(float atSize); ///< into lines; true when all fits
    void Place();

    std::string text;
    TextStyle style;
    Rect box;
    bool isSet = false, fits = true;
    float size = 0, width = 0, height = 0;
    std::vector<Letter> letters;
    std::vector<Line> lines;
};

} // namespace Engine
