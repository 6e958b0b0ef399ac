/*
 * Hands the scene's services to the controls that need them, and switches a set of objects off at
 * the end. `Initialize` has to run before a colour is chosen or the scale button gets a frame,
 * since both use what it passes on.
 */
#include "minigames/drawing_art/numbers_painting/ui/UI.h"

#include "engine/draw/Camera.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(UI, Component)

void UI::Initialize(Ref<Engine::Camera> camera, Ref<IColorNumberChanger> colorNumberChanger,
                    IColorizeNotifier& colorizeNotifier, Ref<ICameraScaler> cameraScaler,
                    Ref<IBackButtonClickHandler> backButtonClickHandler) {
    for (const auto& canvas : canvases) canvas->SetCamera(camera);
    ColorButtonsHandler->SetColorNumberChanger(std::move(colorNumberChanger));
    ColorButtonsHandler->SetColorizeNotifier(colorizeNotifier);
    ScaleButton->Construct(std::move(cameraScaler));
    // Only the bare pointer is handed over; no `Ref` to the handler is kept here.
    backButton->onClick.Add(backButtonClickHandler.Get(), &IBackButtonClickHandler::Handle);
}

void UI::OnComplete() {
    for (const auto& control : disableablesGO) control->SetActive(false);
}

} // namespace Game::DrawClub::NumbersPainting
