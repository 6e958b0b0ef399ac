#include "minigames/dance_music/dance_battle/input/UiInputSystem.h"

#include "engine/input/TapSeries.h"
#include "engine/tween/Timeline.h"
#include "engine/ui/Control.h"
#include "framework/Utils.h"
#include "metagame/Names.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

constexpr float jumpHeight = 1;    // world units
constexpr float jumpTime = 0.5f;   // s
constexpr float beckonTime = 0.8f; // s from one hop to the next
constexpr float slideTime = 1.2f;  // s

COMPONENT(InputAction, Component, Button_OnClick)
COMPONENT(UiInputSystem, Component)

void InputAction::Button_OnClick() {
    if (!interactable || std::exchange(hasCounted, false)) return;
    AudioController::PlaySound(clickSound);
    if (clickParticle) clickParticle->Play();
    OnInput.Raise(actionId);
}

void InputAction::ClickIfHeld() {
    if (!Get<Engine::Control>()->IsPressed()) return;
    Button_OnClick();
    hasCounted = true;
}

void InputAction::Beckon() {
    if (icon) hop.Play(icon);
    if (clickParticle) clickParticle->Play();
}

void InputAction::OnDrop(Engine::PointerEvent& event) {
    const Ref<InputAction> first = event.dragged->Get<InputAction>();
    if (first && first.Get() != this) OnSlide.Raise(*first, *this); // a tap that wobbles is a click already
}

void UiInputSystem::OnCreated() {
    for (const Ref<InputAction>& input : inputs) {
        input->OnInput.Add(this, &UiInputSystem::InputAction_OnInput);
        input->OnSlide.Add(this, &UiInputSystem::InputAction_OnSlide);
    }
}

void UiInputSystem::InputAction_OnInput(int actionID) {
    StopTutorial();
    const ActionRef asked = gameProcess->CurrentActionDanceBattle();
    OnInput.Raise(actionID);
    if (!asked || std::ranges::count(asked->IDs, actionID) == 0) return;
    for (const int id : asked->IDs)
        if (id != actionID && gameProcess->CurrentActionDanceBattle() == asked) ButtonOf(id).ClickIfHeld();
}

void UiInputSystem::InputAction_OnSlide(InputAction& from, InputAction& to) {
    const ActionRef asked = gameProcess->CurrentActionDanceBattle(); // none before the dance
    from.Button_OnClick();
    if (asked && asked->IDs.size() > 1) to.Button_OnClick();
}

void UiInputSystem::ShuffleButtons() {
    SetInteractable(false);
    KOZ::Utils::ShuffleThis(inputs);
    const Engine::Timeline jumps(this);
    for (size_t index = 0; index < inputs.size(); ++index) {
        const Vec3 place = inputs[(index + 1) % inputs.size()]->transform->Position();
        jumps.At(0, Tween::Jump(inputs[index]->transform, place, jumpHeight, 1, jumpTime));
    }
    jumps.Then(this, [this] {
        SetInteractable(true);
        Engine::TapSeries::StartAnew(); // the right one may have landed under a finger that taps on
    });
    AudioController::PlaySound("SFX_move_buttons");
}

void UiInputSystem::SetInteractable(bool to) {
    for (const Ref<InputAction>& input : inputs) input->interactable = to;
}

InputAction& UiInputSystem::ButtonOf(int actionID) const {
    const auto button =
        std::ranges::find(inputs, actionID, [](const auto& input) { return input->actionId; });
    if (button == inputs.end()) throw std::out_of_range(Text("no button has the id ", actionID));
    return **button;
}

void UiInputSystem::ActivateTutorial(const ActionDanceBattle& action) {
    for (const int id : action.IDs) inputTutorial->ActivateNewTutorial(ButtonOf(id).transform);
}

void UiInputSystem::ShowSlide(const ActionDanceBattle& pair) {
    const Ref<Transform> from = ButtonOf(pair.IDs.front()).transform,
                         to = ButtonOf(pair.IDs.back()).transform;
    slide.emplace(KOZ_Tutorials::DragNDrop(from, to, slideTime).SetLoops(-1)).Play();
    AudioController::PlaySound("SFX_finger");
}

void UiInputSystem::StopTutorial() {
    slide.reset();
    Engine::Stop(beckoning);
    inputTutorial->ClearAll();
}

void UiInputSystem::PointOut() {
    const ActionRef asked = gameProcess->CurrentActionDanceBattle(); // none before the dance
    if (!asked) return;
    for (const int id : asked->IDs) ButtonOf(id).Beckon();
}

Steps UiInputSystem::BeckonTogether(std::vector<int> ids) {
    while (true) {
        co_await Seconds(beckonTime);
        for (const int id : ids) ButtonOf(id).Beckon();
    }
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
