#include "Play.h"

namespace Engine {

TEST(Fingers, AQuickTapIsNeverLost) {
    Play game;
    Fingers::Press(1, {10, 10}); // all within one frame
    Fingers::Move(1, {30, 10});
    Fingers::Release(1, {40, 10});
    std::string phases;
    Vec2 way;
    for (int frame = 0; frame < 5; ++frame) {
        game.Frame();
        const Finger* finger = Fingers::Find(1);
        phases += finger ? "DMSU"[int(finger->phase)] : '-';
        if (finger) way += finger->delta;
    }
    EXPECT_EQ(phases.substr(phases.find('U')), "U---"); // down, then gone
    EXPECT_EQ(phases[0], 'D');
    EXPECT_EQ(way, Vec2(30, 0));
}

TEST(Fingers, TheFirstOneCounts) {
    Play game;
    auto state = [] {
        return std::string(FirstFinger::IsPressed() ? "pressed " : "") +
               (FirstFinger::IsHeld() ? "held " : "") + (FirstFinger::IsReleased() ? "released " : "") +
               std::to_string(int(FirstFinger::Position().x));
    };
    game.Press({10, 0}, 1);
    EXPECT_EQ(state(), "pressed held 10");
    game.Press({99, 0}, Fingers::mouse);
    EXPECT_EQ(state(), "held 10");
    game.Move({20, 0}, 1);
    game.Release(1);
    EXPECT_EQ(state(), "released 20");
    Fingers::SetMousePosition({70, 0});
    game.Frame();
    EXPECT_EQ(state(), "20"); // the other one never takes its place
    game.Release(Fingers::mouse);
    game.Press({50, 0}, Fingers::mouse);
    EXPECT_EQ(state(), "pressed held 50");
    Fingers::TakeSeveral(false);
    game.Press({60, 0}, 2);
    EXPECT_FALSE(Fingers::Find(2));
}

} // namespace Engine
