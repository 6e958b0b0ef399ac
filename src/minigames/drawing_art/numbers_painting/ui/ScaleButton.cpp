/*
 * Passes a click on to the camera scaler and compares the zoom with its maximum in each frame.
 * `Construct` must come before both.
 */
#include "minigames/drawing_art/numbers_painting/ui/ScaleButton.h"

#include "engine/ui/Control.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(ScaleButton, Component)

constexpr float noticedZoom = 0.1f; // of the view's half height, in units

void ScaleButton::OnCreated() {
    Get<Engine::Button>()->onClick.Add(this, [this] { cameraScaler->ReScale(); });
}

void ScaleButton::OnFrame() {
    // With a maximum of 5, a zoom of 4.95 still hides the face and 4.8 shows it.
    face->SetActive(std::abs(cameraScaler->CurrentOrtho() - cameraScaler->MaxOrtho()) > noticedZoom);
}

} // namespace Game::DrawClub::NumbersPainting
