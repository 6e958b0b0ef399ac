/*
 * Switches off the gallery's scroll view and slider, then keeps a tapping hand on the given
 * picture.
 */
#include "minigames/drawing_art/numbers_painting/tutorial/SelectPictureTutorial.h"

#include "engine/ui/Canvas.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SelectPictureTutorial, Component)

constexpr float handScale = 0.5f;

void SelectPictureTutorial::ShowTutorial(const Transform& target) {
    scrollRect->SetEnabled(false);
    slider->SetEnabled(false);
    Engine::Canvas::UpdateAll(); // the pictures have not found their places yet
    this->target = &target;
    Remind();
}

void SelectPictureTutorial::Remind() {
    // Without a target, which is the case until `ShowTutorial`, this does nothing.
    if (target) KOZ_Tutorials::KeepTapping(hint, target.Get()).SetScale(handScale);
}

} // namespace Game::DrawClub::NumbersPainting
