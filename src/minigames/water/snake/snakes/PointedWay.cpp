#include "minigames/water/snake/snakes/PointedWay.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace ZudoZizo::Snake {

COMPONENT(PointedWay, Component)

namespace FirstFinger = Engine::FirstFinger;

constexpr float turnTime = 0.5f; // s that she needs to turn; so a tap is enough, and she swims on that way

void PointedWay::OnFrame() {
    if (FirstFinger::IsPressed()) isOnWater = !Engine::PointerDispatcher::IsOverUi(FirstFinger::Position());
    if (!joystick->IsShown() || joystick->IsPressed()) {
        isOnWater = false;
        return goal.reset();
    }
    if (isOnWater && FirstFinger::IsHeld()) {
        goal = Engine::Camera::Main()->ScreenToWorld(FirstFinger::Position());
        turned = Time::Now() + turnTime;
    }
    if (!goal) return;
    const bool isDone = Time::Now() > turned;
    joystick->Push(isDone ? Vec2{} : (*goal - Vec2(transform->Position())).Normalized());
    if (isDone) goal.reset();
}

} // namespace ZudoZizo::Snake
