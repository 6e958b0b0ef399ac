#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "minigames/drawing_art/numbers_painting/boosters/Booster.h"

namespace Game::DrawClub::NumbersPainting {

/// A gift that slides in from time to time: one more of the booster that the player has least of. It needs a
/// `Group` beside it.
class RewardedBooster : public Component {
public:
    void Initialize(Ref<IGameState> gameState, IGameCompletionNotifier& notifier);
    /// Not before the lesson is done, and not for a finished picture.
    void TryToBegin();
    /// Waits, shows the gift for a while, and hides it.
    void ActivateShowPanelRoutine();
    /// The child takes the gift.
    void AddNewBooster();
    /// It comes again later.
    void HidePanel();
    /// For the rest of the visit.
    void Disable();
    void AdsManager_OnAdsEnabled(bool isEnabled);

private:
    struct BoosterSprite {
        NumbersPainting::Booster Booster = Booster::None;
        Ref<Engine::Sprite> Sprite;
        FIELDS(Booster, Sprite)
    };

    Steps Offer();
    Engine::Tween SlideTo(Vec2 place);

    Ref<IGameState> gameState;
    Booster currentBooster = Booster::None;
    Running showBoosterPanelRoutine;

    std::vector<BoosterSprite> boosterSpriteMapping; ///< of equally rare ones the first is offered
    Ref<Engine::Image> boosterImage;
    float cooldown = 45, showHideDuration = 0.25f, showedDuration = 10; ///< s
    Vec2 anchoredShowPosition, anchoredHidePosition;
    std::string showHidePanelSound = "SFX_panel_2_whoosh";
    FIELDS(boosterSpriteMapping, boosterImage, cooldown, showHideDuration, showedDuration,
           anchoredShowPosition, anchoredHidePosition, showHidePanelSound)
};

} // namespace Game::DrawClub::NumbersPainting
