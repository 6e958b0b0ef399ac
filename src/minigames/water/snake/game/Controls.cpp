#include "minigames/water/snake/game/Controls.h"

#include "framework/audio/AudioController.h"

namespace ZudoZizo::Snake {

COMPONENT(ChooseType, Component)
COMPONENT(CountPanel, Component)

void ChooseType::OnCreated() {
    Get<Engine::Button>()->onClick.Add(this, [this] {
        KOZ::AudioController::PlaySound("SFX_club_button_click");
        OnSelected.Raise(gameType);
    });
}

void CountPanel::OnCreated() {
    countObject->SetActive(false);
    countImage->SetActive(false);
}

void CountPanel::InitSlider(int max) {
    countObject->SetActive(true);
    slider->SetMax(float(max));
    finalCount->SetText(Text(max));
}

void CountPanel::ChangeText() {
    ++current;
    if (countObject->IsActive()) {
        slider->Set(float(current));
        currentCount->SetText(Text(current));
    }
    if (countImage->IsActive()) countText->SetText(Text(current));
    Added.Raise();
}

} // namespace ZudoZizo::Snake
