#include "minigames/drawing_art/numbers_painting/boosters/RewardedBooster.h"

#include "engine/tween/LookTween.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/boosters/BoosterButtons.h"
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(RewardedBooster, Component, AddNewBooster)

void RewardedBooster::Initialize(Ref<IGameState> gameState, IGameCompletionNotifier& notifier) {
    _gameState = std::move(gameState);
    notifier.OnCompleted.Add(this, &RewardedBooster::Disable);
}

void RewardedBooster::TryToBegin() {
    if (TutorialInfo::IsCompleted() && !_gameState->IsCompleted()) ActivateShowPanelRoutine();
}

void RewardedBooster::ActivateShowPanelRoutine() { Start(_showBoosterPanelRoutine, Offer()); }

Steps RewardedBooster::Offer() {
    co_await Seconds(_cooldown);
    const auto rarest = std::ranges::min_element(_boosterSpriteMapping, {}, [](const BoosterSprite& entry) {
        return BoostersInfoService::GetBoostersCount(entry.Booster);
    });
    if (rarest == _boosterSpriteMapping.end()) co_return;
    _currentBooster = rarest->Booster;
    _boosterImage->SetSprite(rarest->Sprite);

    co_await SlideTo(_anchoredShowPosition);
    Get<Engine::Group>()->SetInteractable(true);
    co_await Seconds(_showedDuration);
    HidePanel();
}

void RewardedBooster::AddNewBooster() {
    BoostersInfoService::SetNewBoostersCount(_currentBooster,
                                             BoostersInfoService::GetBoostersCount(_currentBooster) + 1);
    BoosterButton::ForceUpdateText();
    HidePanel();
}

void RewardedBooster::HidePanel() {
    if (_showBoosterPanelRoutine) _showBoosterPanelRoutine->Stop();
    Get<Engine::Group>()->SetInteractable(false);
    SlideTo(_anchoredHidePosition).Then(this, &RewardedBooster::ActivateShowPanelRoutine);
}

Engine::Tween RewardedBooster::SlideTo(Vec2 place) {
    KOZ::AudioController::PlaySound(_showHidePanelSound);
    return Engine::LookTween::MoveAnchored(Get<Engine::Rectangle>(), place, _showHideDuration);
}

void RewardedBooster::Disable() {
    Engine::Tween::KillAll(transform);
    object->SetActive(false); // which also ends its steps
}

void RewardedBooster::AdsManager_OnAdsEnabled(bool isEnabled) {
    if (!isEnabled) Disable();
}

} // namespace Game::DrawClub::NumbersPainting
