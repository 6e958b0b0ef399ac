#include "minigames/sport/hoops/controls/UiInputsSystem.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "metagame/tutorials/VainTaps.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(UiInputsSystem, Component)

constexpr float patience = 3; // s from a wrong press until the hand shows the right button

void UiInputsSystem::Initialize(ColorData colors, const ICurrentID& current) {
    colorData = colors;
    currentID = &current;
    Tutorial::IgnoreTouchesOfNothing(*idleHint); // small children tap the hoops themselves
    for (int id = 0; id < int(inputButtons.size()); ++id) {
        InputButton& button = *inputButtons[size_t(id)];
        button.Initialize(id, colorData.GetColor(id));
        button.OnClick.Add(this, &UiInputsSystem::Press);
        button.object->SetActive(id == 0);
    }
}

void UiInputsSystem::ActivateFirstTutorial() {
    if (counterForShuffle == 0) PointAt(*FindButton(0)); // she may have pressed it during the countdown
    idleHint->Choose = [this] {
        return Tutorial::IdleHint::Move{FindButton(currentID->CurrentID())->transform};
    };
    idleHint->SetEnabled(true);
}

void UiInputsSystem::Press(int id) {
    inputTutorial->ClearAll();
    if (id == currentID->CurrentID())
        TakeRight();
    else
        RefuseWrong(id);
    if (counterForShuffle == countForShuffle) ShuffleColors();
    OnPressed.Raise(id);
}

void UiInputsSystem::TakeRight() {
    Engine::Stop(helping);
    idleHint->Insist(false);
    if (counterForShuffle == countForShuffle) return;
    ++counterForShuffle;
    RevealNextButton();
}

void UiInputsSystem::RefuseWrong(int id) {
    FindButton(id)->Refuse();
    if (!helping) Start(helping, Help());
}

Steps UiInputsSystem::Help() {
    co_await Seconds(patience);
    idleHint->Insist(true);
}

void UiInputsSystem::RevealNextButton() {
    int highest = 0;
    for (const auto& button : inputButtons)
        if (button->object->IsActive()) highest = std::max(highest, button->ID);
    if (const auto next = FindButton(highest + 1)) {
        next->object->SetActive(true);
        PointAt(*next);
    }
}

void UiInputsSystem::ShuffleColors() {
    std::vector<Color> colors;
    for (const auto& button : inputButtons) colors.push_back(button->GetColor());

    auto button = inputButtons.begin();
    for (const Color color : EnumerableExtensions::Randomize(colors)) {
        (*button)->SetColor(color);
        (*button)->ID = colorData.GetID(color);
        ++button;
    }
}

Ref<InputButton> UiInputsSystem::FindButton(int id) const {
    for (const auto& button : inputButtons)
        if (button->ID == id) return button;
    return nullptr;
}

} // namespace Game::SportClub::Hoops::Scripts
