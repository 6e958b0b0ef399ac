/*
 * Lays out texts in boxes and checks the lines, sizes, places and letters that result, without
 * drawing anything. Most tests go through the helper Set, which puts the box's lower left corner
 * at the origin. Where sizes depend on the font, they are measured first or compared with a second
 * layout, so few numbers are tied to its shapes.
 */
#include "Play.h"

#include "engine/draw/Font.h"
#include "engine/draw/TextLayout.h"

using namespace Engine;

namespace {

TextLayout Set(const std::string& text, const TextStyle& style, Vec2 box) {
    TextLayout layout;
    layout.Set(text, style, {0, 0, box.x, box.y});
    return layout;
}

} // namespace

TEST(TextLayout, BreaksLinesAndFits) {
    const TextLayout one = Set("Four little dolls", {.size = 1}, {100, 2});
    EXPECT_EQ(one.LineCount(), 1);
    EXPECT_TRUE(one.Fits());
    // The cases below are built from these measures: nine tenths of the width forces a second
    // line, and two lines need more than one and a half heights.
    const float width = one.Size().x, height = one.Size().y;
    struct Case {
        const char* text;
        TextStyle style;
        Vec2 box;
        int lines;
        bool fits;
    };
    // In the case with line breaks, a box without any size sets no limit, and the empty line
    // counts. An empty text still has one line.
    const Case cases[] = {
        {"Four little dolls", {.size = 1}, {width, height}, 1, true},
        {"Four little dolls", {.size = 1}, {width * 0.9f, height * 2}, 2, true},
        {"Four little dolls", {.size = 1}, {width * 0.9f, height * 1.5f}, 2, false},
        {"Four little dolls", {.size = 1}, {0.1f, 0}, 15, false}, // letter by letter
        {"Four little dolls", {.size = 1, .wraps = false}, {1, 0}, 1, false},
        {"Four\nlittle\n\ndolls", {.size = 1}, {0, 0}, 4, true},
        {"", {.size = 1}, {1, 2}, 1, true},
    };
    for (const Case& one : cases) {
        const TextLayout layout = Set(one.text, one.style, one.box);
        EXPECT_EQ(layout.LineCount(), one.lines) << one.text << " " << one.box.x;
        EXPECT_EQ(layout.Fits(), one.fits) << one.text << " " << one.box.x;
    }
}

TEST(TextLayout, RussianLettersStandUprightAsInAPrimer) {
    for (const bool bold : {false, true}) { // handwritten, т would be a wide m, and д a g
        EXPECT_LT(Font::Advance(U'т', bold), Font::Advance(U'п', bold));
        // The tail of у hangs below the line; a д shaped like a g would hang about as low, so its
        // lower edge must lie clearly higher.
        EXPECT_GT(Font::Find(U'д', bold, 96)->at.y, Font::Find(U'у', bold, 96)->at.y + 0.02f);
    }
}

TEST(TextLayout, TakesTheLargestSizeThatFits) {
    const TextStyle style{.size = 3, .bestFit = true, .smallest = 0.2f};
    for (const Vec2 box : {Vec2(4, 1), Vec2(2, 2), Vec2(8, 8)}) {
        const TextLayout layout = Set("Сто двадцать три бриллианта", style, box);
        EXPECT_TRUE(layout.Fits());
        EXPECT_LE(layout.FontSize(), 3);
        if (layout.FontSize() < 3) {
            // The same text set 2% larger, without bestFit, must no longer fit; so the size found
            // is at most that far below the best one.
            EXPECT_FALSE(Set("Сто двадцать три бриллианта", {.size = layout.FontSize() * 1.02f}, box).Fits());
        }
    }
    // The search ends at the smallest size, however small the box is.
    EXPECT_EQ(Set("too long for this", style, {0.1f, 0.1f}).FontSize(), 0.2f);
}

TEST(TextLayout, PutsTextAtNinePlaces) {
    for (int align = 0; align < 9; ++align) {
        const TextLayout layout = Set("o", {.size = 1, .align = TextAlign(align)}, {10, 10});
        // The remainder by 3 picks left, middle or right, and the quotient picks top, middle or
        // bottom, with y growing upwards. For 5 these are 2 and 1: all the free width lies to the
        // left and half of the free height below.
        const Vec2 size = layout.Size(), low = layout.CaretAt(0), free = Vec2(10, 10) - size;
        EXPECT_NEAR(low.x, free.x * float(align % 3) / 2, 1e-3) << align;
        EXPECT_NEAR(low.y, free.y * float(2 - align / 3) / 2, 1e-3) << align;
    }
}

TEST(TextLayout, UnderstandsTags) {
    // The text is blue by default, so red can only come from the tag. A lone "<" and a tag that is
    // not known stay as letters.
    const TextLayout layout =
        Set("a<b>b<color=#FF0000>c</color></b>d <3 <i>", {.color = {0, 0, 1}}, {100, 2});
    std::string letters, bold, red;
    for (const TextLayout::Letter& letter : layout.Letters()) {
        letters += char(letter.code);
        if (letter.bold) bold += char(letter.code);
        if (letter.color == Color{1, 0, 0}) red += char(letter.code);
    }
    EXPECT_EQ(letters, "abcd <3 <i>");
    EXPECT_EQ(bold, "bc");
    EXPECT_EQ(red, "c");
}

TEST(TextLayout, CutsWhatNobodyCanRead) {
    // The counts are shared by the whole program, so warnings of earlier tests must be cleared
    // first.
    Log::ResetCounts();
    const TextLayout layout = Set(std::string(100'000, 'a'), {.bestFit = true}, {5, 5});
    EXPECT_LT(layout.Letters().size(), 10'000u);
    EXPECT_EQ(Log::Counted().warnings, 1);
}
