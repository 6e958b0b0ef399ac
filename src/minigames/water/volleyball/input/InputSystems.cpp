#include "minigames/water/volleyball/input/InputSystems.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(KeyboardInputSystem, Component)
COMPONENT(UiInputSystem, Component)
COMPONENT(InputButton, Component, HandleAddInput, HandleRemoveInput)

float KeyboardInputSystem::Horizontal() const {
    return float(Engine::Keys::IsHeld('d')) - float(Engine::Keys::IsHeld('a'));
}

void InputButton::HandleAddInput() {
    isAdded = true;
    uiInputSystem->Add(direction);
}

void InputButton::HandleRemoveInput() {
    isAdded = false;
    uiInputSystem->Add(-direction);
}

void InputButton::OnFrame() {
    // Not only the first finger: the second thumb often comes down before the first is up.
    const bool isHeld = std::ranges::any_of(Engine::Fingers::All(), [this](const Engine::Finger& finger) {
        const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
        return event && !finger.IsOver() && event->over == object;
    });
    if (isAdded && !isHeld)
        HandleRemoveInput();
    else if (!isAdded && isHeld)
        HandleAddInput();
}

float CombinedInputSystem::Horizontal() const {
    float sum = 0;
    for (const auto& input : inputSystems) sum += input->Horizontal();
    return std::clamp(sum, -1.f, 1.f);
}

} // namespace Game::WaterClub::Volleyball::Scripts
