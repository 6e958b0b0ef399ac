/*
 * Puts the keyboard, the screen controls and a mix of sources behind one interface: a direction to
 * poll and a jump event to listen to.
 */
#include "minigames/water/slide/input/InputSystems.h"

#include "engine/input/Fingers.h"

namespace Game::WaterSlide {

COMPONENT(KeyboardInputSystem, Component)
COMPONENT(UIInputSystem, Component)

void KeyboardInputSystem::OnFrame() {
    if (Engine::Keys::IsPressed(' ')) OnJump.Raise();
    direction = Engine::Keys::Direction();
}

void UIInputSystem::OnCreated() {
    jumpButton->onClick.Add(this, [this] { OnJump.Raise(); });
}

CombinedInputSystem::CombinedInputSystem(std::vector<Ref<IInputSystem>> sources)
    : inputSystems(std::move(sources)) {
    for (const auto& source : inputSystems) source->OnJump.Add(this, [this] { OnJump.Raise(); });
}

Vec2 CombinedInputSystem::Direction() const {
    Vec2 sum;
    for (const auto& source : inputSystems) sum += source->Direction();
    // Two sources that push the same way would add up to 2, so each axis is cut to 1; 1 and -1
    // cancel out.
    return {std::clamp(sum.x, -1.f, 1.f), std::clamp(sum.y, -1.f, 1.f)};
}

} // namespace Game::WaterSlide
