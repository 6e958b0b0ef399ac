#pragma once

#include "engine/draw/Sprite.h"
#include "engine/ui/Control.h"
#include "framework/scenes/Scenes.h"
#include "metagame/minigame_frame/panels/DiamondsAccrualEffect.h"

namespace Game::WinPanelModule::Scripts {

/// The root of every end panel, won or lost. `WinPanelFactory` makes them.
class WinPanelBase : public Component {
public:
    /// Its button leads there, by way of the empty scene.
    void SetSceneSwitchToContinueButton(KOZ::Scenes scene);
    /// Only shows it: the game has paid already.
    void SetReward(int reward);
    /// On its medal, for a template that serves two games. None: its own stays.
    void ShowSign(const Ref<Engine::Sprite>& sign);
    /// In place of three, for who has been paid less than there was to win.
    void ShowOneStar();
    /// On its medal, in place of the game's sign, for a template that has "EndPanel/Work" there. The picture
    /// is released. None: the sign stays.
    void ShowWork(const Ref<Engine::Texture>& picture);

protected:
    void OnCreated() override;
    void OnShown() override;

private:
    Ref<Engine::Button> continueButton;               ///< none: the one called "Continue" below it
    Ref<DiamondsAccrualEffect> diamondsAccrualEffect; ///< none: the one below it
    FIELDS(continueButton, diamondsAccrualEffect)
};

} // namespace Game::WinPanelModule::Scripts
