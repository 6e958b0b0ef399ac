#include "metagame/minigame_frame/panels/WinPanelBase.h"

#include "engine/ui/Image.h"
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

void WinPanelBase::ShowSign(const Ref<Engine::Sprite>& sign) {
    if (sign) object->FindBelow("Sign")->Get<Engine::Image>()->sprite = sign;
}

void WinPanelBase::ShowOneStar() {
    for (const char* star : {"StarLeft", "StarRight"}) object->FindBelow(star)->SetActive(false);
}

void WinPanelBase::ShowWork(const Ref<Engine::Texture>& picture) {
    if (!picture) return;
    const Ref<Object> work = object->FindBelow("Work");
    const auto card = work->Find("Card")->Get<Engine::Rectangle>();
    const auto image = work->Find("Card/Picture")->Get<Engine::Image>();
    const Vec2 edge = image->Get<Engine::Rectangle>()->SizeDelta() * -1, room = card->Size() - edge;
    const Vec2 pixels(float(picture->Width()), float(picture->Height()));
    card->SetSize(pixels * std::min(room.x / pixels.x, room.y / pixels.y) + edge);
    image->sprite = Engine::Sprite::New(picture);
    work->SetActive(true);
    picture->Release();
}

} // namespace Game::WinPanelModule::Scripts
