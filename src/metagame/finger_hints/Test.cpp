#include "metagame/finger_hints/Test.h"

#include "engine/input/Fingers.h"
#include "metagame/finger_hints/FingerManager.h"

namespace KOZ_Tutorials {

COMPONENT(Test, Component)

constexpr float dragTime = 2; // s
constexpr int endless = -1;
constexpr int passes = 1000;

void Test::OnCreated() {
    FingerManager::Init();
    const Ref<Transform> first = array.at(0), second = array.at(1), swiped = array2.at(0);
    // clang-format off
    finger.emplace(
        Drag(array, dragTime).SetLoops(endless),
        Drag(array, dragTime).SetLoops(endless, LoopType::Yoyo),
        Drag(array, dragTime, PathType::CatmullRom).SetLoops(3),
        DragNDrop(array, dragTime, PathType::Linear).SetLoops(endless),
        DragNDrop(array, dragTime).SetLoops(endless),
        Swipe(swiped, array.back()).SetLoops(endless),
        Tap(second).SetLoops(endless),
        Tap(second, true).SetLoops(endless),
        Swipe(swiped, array.back()).SetLoops(endless),
        Swipe(swiped, Directions::Left).SetLoops(endless),
        Swipe(swiped, Directions::Right).SetLoops(endless),
        Swipe(swiped, Directions::Up).SetLoops(endless),
        Swipe(swiped, Directions::Down).SetLoops(endless),
        Twist(first, RotationType::ClockWise).SetLoops(endless),
        Shake(first).SetParent(first).SetLoops(endless),
        Twist(first, RotationType::CounterClockWise).SetLoops(endless),
        Point(first, Directions::Right).SetLoops(endless),
        Point(first, Directions::Left).SetLoops(endless),
        Point(first, Directions::Up).SetLoops(endless),
        Point(first, Directions::Down).SetLoops(endless),
        Wipe(first).SetLoops(5),
        DoubleTap(first).SetLoops(endless));
    // clang-format on
    finger->SetLoops(passes).OnUpdate({this, &Test::CheckInput}).Play();
}

void Test::CheckInput() {
    if (std::exchange(checkedAt, Time::Real()) == Time::Real()) return;
    bool clicked = false, touched = false;
    for (const Engine::Finger& one : Engine::Fingers::All())
        if (one.phase == Engine::Finger::Phase::Down) (one.isMouse ? clicked : touched) = true;

    if (clicked || touched) {
        if (finger->IsPlaying())
            finger->Hide();
        else
            finger->Show();
    }
    if (touched || Engine::Keys::IsPressed(Engine::Keys::right)) finger->NextStep();
}

} // namespace KOZ_Tutorials
