/*
 * Turns the contact of a moving brush with a bottle into a dip: the lesson is told first, then the
 * brush takes the colour with a splash and a sound, and the event passes the paint on to the mixer
 * and the guide.
 */
#include "minigames/drawing_art/colour_mix/colours/ColorsItem.h"

#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/colour_mix/painting/Brush.h"

namespace ColorMix {

COMPONENT(ColorsItem, Component)

void ColorsItem::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != brushTag) return;
    const auto brush = contact.object.Get<BrushColorController>();
    if (!brush || !brush->IsMovementStarted()) return;

    tutorial->Dip(tutorialIndex);
    brush->SetColor(GetColor());
    splash->Play();
    KOZ::AudioController::PlaySound("SFX_color_palette_tap");
    // All bottles share this event, which carries the colour but not the bottle.
    setColorVariant.Raise(GetColor());
}

} // namespace ColorMix
