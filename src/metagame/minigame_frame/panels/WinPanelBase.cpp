#include "metagame/minigame_frame/panels/WinPanelBase.h"

#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"

namespace Game::WinPanelModule::Scripts {

COMPONENT(WinPanelBase, Component)

void WinPanelBase::OnCreated() {
    if (!continueButton) continueButton = object->FindBelow("Continue")->Get<Engine::Button>();
    if (!diamondsAccrualEffect) diamondsAccrualEffect = GetBelow<DiamondsAccrualEffect>();
}

void WinPanelBase::OnShown() { KOZ::AudioController::PlaySound("SFX_win_panel_whoosh"); }

void WinPanelBase::SetSceneSwitchToContinueButton(KOZ::Scenes scene) {
    continueButton->onClick.Add(this, [scene] {
        if (!KOZ::SceneLoader::IsLoadingLevel()) KOZ::SceneLoader::SwitchViaEmpty(scene);
    });
}

void WinPanelBase::SetReward(int reward) { diamondsAccrualEffect->Initialize(reward); }

} // namespace Game::WinPanelModule::Scripts
