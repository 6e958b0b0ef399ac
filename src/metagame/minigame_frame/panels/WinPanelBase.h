#pragma once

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

protected:
    void OnCreated() override;
    void OnShown() override;

private:
    Ref<Engine::Button> continueButton;               ///< none: the one called "Continue" below it
    Ref<DiamondsAccrualEffect> diamondsAccrualEffect; ///< none: the one below it
    FIELDS(continueButton, diamondsAccrualEffect)
};

} // namespace Game::WinPanelModule::Scripts
