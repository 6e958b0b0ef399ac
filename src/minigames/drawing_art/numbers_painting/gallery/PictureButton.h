#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "foundation/widgets/pulses/HeadShake.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"

namespace Game::DrawClub::NumbersPainting {

/// A picture in the gallery; a tap opens it. While it can't be chosen, it only swings on its line.
class PictureButton : public Component, public Engine::IPointerDown {
public:
    Event<> OnRefused; ///< touched, but not to be chosen

    /// Without a sprite it shows an empty sheet.
    void Initialize(int id, Ref<Engine::Sprite> sprite);
    bool IsFinished() const { return PictureDataService::GetCompletedState(id); }
    bool IsInteractable() const { return button->interactable; }
    void SetInteractable(bool to) { button->SetInteractable(to); }
    void Button_OnButtonPressed();
    void OnPointerDown(Engine::PointerEvent& event) override;

private:
    int id = 0;
    ::Game::Scripts::Components::HeadShake swing;

    Ref<Transform> sheet; ///< hangs from its upper edge
    Ref<Engine::Image> pictureImage;
    Ref<Engine::Button> button;
    FIELDS(sheet, pictureImage, button)
};

} // namespace Game::DrawClub::NumbersPainting
