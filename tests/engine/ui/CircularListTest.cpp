#include "Play.h"

#include "engine/ui/CircularList.h"

namespace Engine {
namespace {

class SevenNumbers : public CircularListBank {
public:
    int Length() const override { return 7; }
    std::any Content(int index) const override { return index; }
};

class NumberBox : public CircularListBox {
public:
    int number = -1;

protected:
    void UpdateContent(const std::any& content) override { number = std::any_cast<int>(content); }
};

COMPONENT(SevenNumbers, CircularListBank)
COMPONENT(NumberBox, CircularListBox)
COMPONENT_LIST(RegisterNumbers, SevenNumbers, NumberBox)

TEST(CircularList, GoesRoundMoreContentsThanBoxesAndRestsWithOneInFront) {
    RegisterNumbers();
    Play game(R"({ "UI": { "Canvas": {}, "children": { "List": {
        "size": [1200, 300], "Image": {}, "SevenNumbers": {},
        "CircularList": { "bank": ".", "boxes": ["A", "B", "C"] },
        "children": { "A": { "size": [200, 200], "Image": {}, "NumberBox": {} },
                      "B": { "size": [200, 200], "Image": {}, "NumberBox": {} },
                      "C": { "size": [200, 200], "Image": {}, "NumberBox": {} } } } } } })");
    const auto front = [&] {
        game.Run(1);
        auto boxes = game["List"].GetAllBelow<NumberBox>();
        std::erase_if(boxes, [](const auto& box) { return !box->IsFront(); });
        EXPECT_EQ(boxes.size(), 1);
        EXPECT_EQ(boxes.at(0)->transform->LocalPosition().x, 0);
        return boxes.at(0)->number;
    };
    EXPECT_EQ(front(), 0);

    const Vec2 middle = Spot("List").screen;
    const std::pair<float, int> swipes[] = {
        {300, 6}, {-80, 0}, {-30, 0}, {-600, 2}, {-600, 4}}; // pixels, front
    for (const auto& [way, expected] : swipes) {
        game.Drag(middle, middle + Vec2(way, 0));
        EXPECT_EQ(front(), expected) << way;
    }
    game.Tap(middle + Vec2(270, 0));
    EXPECT_EQ(front(), 5);

    game.TapLong(middle + Vec2(270, 0), 1);
    EXPECT_EQ(front(), 6) << "a finger that presses long is never quite still";
    game.TapLong(middle - Vec2(270, 0), 0.4);
    EXPECT_EQ(front(), 5);

    game.Press(middle + Vec2(400, 0), 2);
    game.Move(middle + Vec2(415, 0), 2);
    game.Run(0.6);
    game.Drag(middle, middle - Vec2(80, 0));
    EXPECT_EQ(front(), 6) << "a thumb that has slipped and lies there does not hold it";

    Fingers::SetMousePosition(middle);
    for (int step = 0; step < 10; ++step) { // of a touchpad
        Fingers::TurnWheel(0.08f);
        game.Frame();
    }
    EXPECT_EQ(front(), 5);
    for (const float notch : {-0.6f, -1.f}) { // as browsers tell a mouse's
        Fingers::TurnWheel(notch);
        game.Frame();
    }
    EXPECT_EQ(front(), 0) << "each of them turns it back";
}

} // namespace
} // namespace Engine
