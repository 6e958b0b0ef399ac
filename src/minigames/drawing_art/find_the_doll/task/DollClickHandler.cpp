#include "minigames/drawing_art/find_the_doll/task/DollClickHandler.h"

#include "engine/draw/Sorted.h"
#include "engine/physics/Collider.h"
#include "framework/audio/AudioController.h"

namespace ArtClub::FindTheDoll {

COMPONENT(DollClickHandler, Component)

constexpr float photoTime = 1.5f; // s until the view is back from her photo

void DollClickHandler::OnCreated() { Get<Engine::Collider>()->SetTrigger(true); }

void DollClickHandler::Clicked() {
    if (isInPhoto) return;
    Block();
    Selected.Raise(this);
}

void DollClickHandler::Block() {
    if (isActive) return;
    dollAnimation->SetWrongAnimate();
    KOZ::AudioController::PlaySound("SFX_not_her");
}

void DollClickHandler::Select() {
    isActive = false;
    KOZ::AudioController::PlaySound("SFX_VUB_disappears");
    KOZ::AudioController::PlayVoice("ex_pleasure_6");
    dollAnimation->SetClickAnimation();
    Start(StandInFront());
    Click.Raise();
}

void DollClickHandler::ShowHerself() {
    dollAnimation->Cheer();
    Start(StandInFront());
}

/// Nobody hides her in her own photo.
Steps DollClickHandler::StandInFront() {
    const auto place = Get<Engine::SortingGroup>();
    isInPhoto = true;
    place->SetLayer("OverDefault");
    co_await RealSeconds(photoTime);
    place->SetLayer("Default");
    isInPhoto = false;
}

} // namespace ArtClub::FindTheDoll
