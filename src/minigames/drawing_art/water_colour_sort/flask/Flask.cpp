/*
 * Moves a flask between its place and a spot one unit above it. SavePositions has to run first,
 * while the flask stands at rest, since both spots are taken from where it is then.
 */
#include "minigames/drawing_art/water_colour_sort/flask/Flask.h"

#include "framework/audio/AudioController.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(Flask, Component)

constexpr float liftHeight = 1;   // units
constexpr float glideTime = 0.3f; // s, up, down, or over to another flask

void Flask::SavePositions() {
    hiddenPosition = transform->Position();
    selectedPosition = hiddenPosition + Vec3(0, liftHeight, 0);
    // Beside the flask instead of under it, the coaster doesn't rise along when the flask is
    // lifted.
    coaster->SetParent(object->Parent());
    coaster->transform->SetPosition(hiddenPosition);
}

void Flask::GlideTo(Vec3 position) { glide = Engine::Tween::Move(transform, position, glideTime); }

void Flask::GoTo(Vec3 position, int sortingOrder) {
    KOZ::AudioController::PlaySound("SFX_take_bottle");
    GlideTo(position);
    sortingGroup->SetOrder(sortingOrder);
}

} // namespace Game::DrawClub::WaterColorSort
