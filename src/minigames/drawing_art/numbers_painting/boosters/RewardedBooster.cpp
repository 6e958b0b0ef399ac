#include "minigames/drawing_art/numbers_painting/boosters/RewardedBooster.h"

#include "metagame/Names.h"
#include "minigames/drawing_art/numbers_painting/boosters/BoosterButtons.h"
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(RewardedBooster, Component, AddNewBooster)

void RewardedBooster::Initialize(Ref<IGameState> gameState, IGameCompletionNotifier& notifier) {
    this->gameState = std::move(gameState);
    notifier.OnCompleted.Add(this, &RewardedBooster::Disable);
}

void RewardedBooster::TryToBegin() {
    if (TutorialInfo::IsCompleted() && !gameState->IsCompleted()) ActivateShowPanelRoutine();
}

void RewardedBooster::ActivateShowPanelRoutine() { Start(showBoosterPanelRoutine, Offer()); }

Steps RewardedBooster::Offer() {
    co_await Seconds(cooldown);
    const auto rarest = std::ranges::min_element(boosterSpriteMapping, {}, [](const BoosterSprite& entry) {
        return BoostersInfoService::GetBoostersCount(entry.Booster);
    });
    if (rarest == boosterSpriteMapping.end()) co_return;
    currentBooster = rarest->Booster;
    boosterImage->SetSprite(rarest->Sprite);

    co_await SlideTo(anchoredShowPosition);
    Get<Engine::Group>()->SetInteractable(true);
    co_await Seconds(showedDuration);
    HidePanel();
}

void RewardedBooster::AddNewBooster() {
    BoostersInfoService::SetNewBoostersCount(currentBooster,
                                             BoostersInfoService::GetBoostersCount(currentBooster) + 1);
    BoosterButton::ForceUpdateText();
    HidePanel();
}

void RewardedBooster::HidePanel() {
    if (showBoosterPanelRoutine) showBoosterPanelRoutine->Stop();
    Get<Engine::Group>()->SetInteractable(false);
    SlideTo(anchoredHidePosition).Then(this, &RewardedBooster::ActivateShowPanelRoutine);
}

Tween RewardedBooster::SlideTo(Vec2 place) {
    AudioController::PlaySound(showHidePanelSound);
    return LookTween::MoveAnchored(Get<Engine::Rectangle>(), place, showHideDuration);
}

void RewardedBooster::Disable() {
    Tween::KillAll(transform);
    object->SetActive(false); // which also ends its steps
}

void RewardedBooster::AdsManager_OnAdsEnabled(bool isEnabled) {
    if (!isEnabled) Disable();
}

} // namespace Game::DrawClub::NumbersPainting
