#include "foundation/spare/debug/FpsCounter.h"

#include "engine/input/Fingers.h"

namespace Game::Scripts::DebugScripts {

COMPONENT(FpsCounter, Readout)

constexpr int goodFps = 30, badFps = 10; // green from the one on, red up to the other
constexpr float rounding = 0.01f;        // frames of 1/30 s add up to a little less than 30
constexpr float letters = 18;            // pixels
constexpr Color green{0, 1, 0, 1}, yellow{1, 0.92f, 0.02f, 1}, red{1, 0, 0, 1};

void FpsCounter::OnFrame() {
    if (Time::Delta() > 0) accum += Time::Scale() / Time::Delta();
    ++framesCounter;
    waited += Time::RealDelta();
    if (waited >= frequency) Measure();
    FollowFinger();
    Write(Text(fps, " FPS"), rect, letters, fps >= goodFps ? green : fps > badFps ? yellow : red);
}

void FpsCounter::Measure() {
    fps = int(accum / float(framesCounter) + rounding);
    accum = waited = 0;
    framesCounter = 0;
}

void FpsCounter::FollowFinger() {
    if (!Engine::FirstFinger::IsHeld() || Engine::FirstFinger::IsPressed()) return;
    const Vec2 way = Engine::Fingers::All().front().delta;
    rect.x += way.x;
    rect.y -= way.y;
}

} // namespace Game::Scripts::DebugScripts
