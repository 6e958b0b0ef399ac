#include "minigames/drawing_art/find_the_doll/task/DollClickHandler.h"

#include "engine/physics/Collider.h"
#include "framework/audio/AudioController.h"

namespace ArtClub::FindTheDoll {

COMPONENT(DollClickHandler, Component)

void DollClickHandler::OnCreated() { Get<Engine::Collider>()->SetTrigger(true); }

void DollClickHandler::Clicked() {
    Block();
    Selected.Raise(this);
}

void DollClickHandler::Block() {
    if (!isActive) dollAnimation->SetWrongAnimate();
}

void DollClickHandler::Select() {
    isActive = false;
    KOZ::AudioController::PlaySound("SFX_VUB_disappears");
    KOZ::AudioController::PlayVoice("ex_pleasure_6");
    dollAnimation->SetClickAnimation();
    Click.Raise();
}

} // namespace ArtClub::FindTheDoll
