/*
 * Turns presses of the booster buttons into two events, one for a booster that is spent and one
 * for a refusal. A button asks its condition at the moment of the press, and the holder passes the
 * events of all its buttons on, so that others subscribe in one place. The holder must have
 * received the conditions first.
 */
#include "minigames/drawing_art/numbers_painting/boosters/BoosterButtons.h"

#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(BoosterButton, Component)
COMPONENT(BoosterButtonsHolder, Component)

constexpr int largestShown = 9; // the badge has room for one digit and a plus

void BoosterButton::OnCreated() {
    Get<Engine::Button>()->onClick.Add(this, &BoosterButton::Press);
    OnForceUpdateText.Add(this, &BoosterButton::UpdateText);
    UpdateText();
}

void BoosterButton::UpdateText() {
    const int count = BoostersInfoService::GetBoostersCount(booster);
    // 9 is shown as "9", and 10 as "9+".
    counter->SetText(count > largestShown ? Text(largestShown, '+') : Text(count));
}

void BoosterButton::Press() {
    if (!wish.Take()) return;
    // A button that hasn't been given a condition refuses as well, and nothing is spent.
    if (!boosterUsageCondition || !boosterUsageCondition->IsCanBeUsed()) {
        refusal.Play(transform);
        return OnRefused.Raise(booster);
    }
    // Spent and shown before the event, so whoever handles the press already finds the lower
    // count.
    BoostersInfoService::DecreaseByOneBoostersCount(booster);
    UpdateText();
    OnPressed.Raise(booster);
}

void BoosterButtonsHolder::OnCreated() {
    for (const auto& button : boosterButtons) {
        button->OnPressed.Add(this, [this](Booster booster) {
            KOZ::AudioController::PlaySound(AudioMaterials::CLICK_ON_BOOSTER);
            OnPressed.Raise(booster);
        });
        button->OnRefused.Add(this, [this](Booster booster) { OnRefused.Raise(booster); });
    }
}

void BoosterButtonsHolder::SetBoosterUsageCondition(const BoosterUsageCondition& condition) {
    // Expects a button for this booster in `boosterButtons`.
    Find(condition.booster)->SetBoosterUsageCondition(condition);
}

void BoosterButtonsHolder::DisableAllInteraction() {
    // Acts on the engine's buttons and leaves the conditions and counts as they are.
    for (const auto& button : boosterButtons) button->Get<Engine::Button>()->SetInteractable(false);
}

// Gives none when no button has this booster; with two of a kind, the first.
Ref<BoosterButton> BoosterButtonsHolder::Find(Booster booster) const {
    const auto found = std::ranges::find(boosterButtons, booster, &BoosterButton::GetBooster);
    return found != boosterButtons.end() ? *found : nullptr;
}

} // namespace Game::DrawClub::NumbersPainting
