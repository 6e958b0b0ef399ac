/*
 * Gathers the painting scene's controls in one component, so that other code can reach each of
 * them through its public members. `Initialize` connects them with the camera, the number changer
 * and the notifiers, and `OnComplete` is the end of the game as `IGameCompletion` reports it.
 */
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "minigames/drawing_art/numbers_painting/boosters/BoosterButtons.h"
#include "minigames/drawing_art/numbers_painting/boosters/RewardedBooster.h"
#include "minigames/drawing_art/numbers_painting/ui/ColorButtonsHandler.h"
#include "minigames/drawing_art/numbers_painting/ui/ScaleButton.h"
#include "minigames/drawing_art/numbers_painting/ui/WinPanel.h"

namespace Game::DrawClub::NumbersPainting {

/// The root of the painting scene's controls.
class UI : public Component, public IGameCompletion {
public:
    // The members bear the names of their types. Inside the class the plain name means the member,
    // so the types need `NumbersPainting::` before them.
    Ref<NumbersPainting::ColorButtonsHandler> ColorButtonsHandler;
    Ref<Engine::ScrollView> ColorButtonsScrollRect;
    Ref<NumbersPainting::BoosterButtonsHolder> BoosterButtonsHolder;
    Ref<NumbersPainting::RewardedBooster> RewardedBooster;
    Ref<NumbersPainting::ScaleButton> ScaleButton;
    Ref<NumbersPainting::WinPanel> WinPanel;

    // The services come as interfaces. The notifier is a plain reference because it is only
    // listened to, while the others are handed on as `Ref`s.
    void Initialize(Ref<Engine::Camera> camera, Ref<IColorNumberChanger> colorNumberChanger,
                    IColorizeNotifier& colorizeNotifier, Ref<ICameraScaler> cameraScaler,
                    Ref<IBackButtonClickHandler> backButtonClickHandler);
    /// Takes away what a finished picture has no use for.
    void OnComplete() override;

private:
    std::vector<Ref<Engine::Canvas>> canvases;
    Ref<Engine::Button> backButton;
    // Switched off together in `OnComplete`.
    std::vector<Ref<Object>> disableablesGO;
    FIELDS(ColorButtonsHandler, ColorButtonsScrollRect, BoosterButtonsHolder, RewardedBooster, ScaleButton,
           WinPanel, canvases, backButton, disableablesGO)
};

} // namespace Game::DrawClub::NumbersPainting
