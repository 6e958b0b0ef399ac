#include "minigames/dance_music/music_video/stage/ElementAction.h"

#include "engine/physics/Collider.h"
#include "framework/audio/AudioController.h"

namespace RurerEdar::MusicVideo {

COMPONENT(ElementAction, Component, BlockedAction, SetState, SaveClick, SetDefaultSate, BlockClick, Play,
          Stop)
COMPONENT(ElementAnimation, Component)

Event<ElementAction&> ElementAction::Touch;

void ElementAction::BlockedAction(bool block) {
    isBlocked = block;
    if (block) SetDefaultSate();
}

void ElementAction::SetState(bool state) {
    isOn = state;
    (isOn ? actionOn : actionOf).Raise();
}

void ElementAction::OnPointerPressed() {
    if (isAnimateElements || isBlocked) {
        Hop();
        KOZ::AudioController::PlaySound(hopSound);
        return;
    }
    SetState(!isOn);
    SaveClick();
}

Vec3 ElementAnimation::Middle() const {
    return elementAction->transform->ToWorld(elementAction->Get<Engine::Collider>()->Offset());
}

void ElementAnimation::Switch(bool on) {
    isActive = on;
    elementAction->SetState(on);
    elementAction->SaveClick();
}

} // namespace RurerEdar::MusicVideo
