#include "minigames/sport/soccer/input/InputSystems.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace Game::SportClub::Soccer::Scripts::InputSystems {

namespace Keys = Engine::Keys;

COMPONENT(UiInputSystem, Component)
COMPONENT(StandaloneInputSystem, Component)

void UiInputSystem::Initialize(IGameStatusProvider& gameStatusProvider) {
    gameStatusProvider.OnChanged.Add(this, [this](GameStatus status) {
        canvas->isTouched = status == GameStatus::Running;
        horizontalInput = 0;
    });
}

void UiInputSystem::OnCreated() {
    jumpButton->onClick.Add(this, [this] { OnJump.Raise(); });
    forwardKickButton->onClick.Add(this, [this] { OnForwardKick.Raise(); });
    upKickButton->onClick.Add(this, [this] { OnUpKick.Raise(); });
}

static bool IsOn(const Engine::Button& arrow, const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    return event && !finger.IsOver() && event->over == arrow.object;
}

bool UiInputSystem::IsHeld(const Engine::Button& arrow) const {
    return std::ranges::any_of(Engine::Fingers::All(), [&](const Engine::Finger& finger) {
        return finger.id != idleThumb && IsOn(arrow, finger);
    });
}

/// A thumb that only lies on one arrow gives way to who plays the other one, until it stirs.
void UiInputSystem::FindIdleThumb() {
    const Engine::Finger* thumb = idleThumb ? Engine::Fingers::Find(*idleThumb) : nullptr;
    if (!thumb || !thumb->isResting) idleThumb.reset();
    if (!IsHeld(*leftButton) || !IsHeld(*rightButton)) return;
    const auto& all = Engine::Fingers::All(); // who came first has lain there longest
    const auto first = std::ranges::find_if(all, [this](const Engine::Finger& finger) {
        return finger.isResting && (IsOn(*leftButton, finger) || IsOn(*rightButton, finger));
    });
    if (first != all.end()) idleThumb = first->id;
}

void UiInputSystem::OnFrame() {
    FindIdleThumb();
    for (const auto& arrow : {leftButton, rightButton}) arrow->SetPressed(IsHeld(*arrow));
    horizontalInput = float(rightButton->IsPressed()) - float(leftButton->IsPressed());
}

void StandaloneInputSystem::Initialize(IGameStatusProvider& gameStatusProvider) {
    gameStatusProvider.OnChanged.Add(this, [this](GameStatus status) {
        SetEnabled(status == GameStatus::Running);
        horizontalInput = 0;
    });
}

void StandaloneInputSystem::OnFrame() {
    horizontalInput = float(Keys::IsHeld('d')) - float(Keys::IsHeld('a'));
    if (Keys::IsPressed('q')) OnForwardKick.Raise();
    if (Keys::IsPressed('e')) OnUpKick.Raise();
    if (Keys::IsPressed(' ')) OnJump.Raise();
}

CombinedInputSystem::CombinedInputSystem(InputList sources) : inputSystems(std::move(sources)) {
    for (const auto& source : inputSystems)
        for (const auto command :
             {&IInputSystem::OnJump, &IInputSystem::OnForwardKick, &IInputSystem::OnUpKick})
            ((*source).*command).Add(this, [this, command] {
                if (IsActive) (this->*command).Raise();
            });
}

float CombinedInputSystem::HorizontalInput() const {
    if (!IsActive) return 0;
    float sum = 0;
    for (const auto& source : inputSystems) sum += source->HorizontalInput();
    return std::clamp(sum, -1.f, 1.f);
}

} // namespace Game::SportClub::Soccer::Scripts::InputSystems
