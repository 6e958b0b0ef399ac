#include "minigames/drawing_art/colour_mix/painting/PaintingCanvasController.h"

#include "engine/physics/Contact.h"

namespace ColorMix::Painting {

COMPONENT(PaintingCanvasController, Component)

void PaintingCanvasController::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != brushTag) return;
    paintProcessController->StartPainting();
    tutorialBase->PassStep(tutorialIndex);
    PlaySound();
}

void PaintingCanvasController::OnContactStay(const Engine::Contact& contact) {
    if (contact.object.tag == brushTag) paintProcessController->Painting();
}

void PaintingCanvasController::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag != brushTag) return;
    paintProcessController->FinishPainting();
    if (playingSound) playingSound.Pause(true);
}

void PaintingCanvasController::OnHidden() {
    if (playingSound) playingSound.Stop();
}

void PaintingCanvasController::PlaySound() {
    if (playingSound)
        playingSound.Pause(false);
    else
        playingSound = KOZ::AudioController::PlaySound("SFX_drawing_loop", KOZ::StreamGroup::FX, 1, true);
}

} // namespace ColorMix::Painting
