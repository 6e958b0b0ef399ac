#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Image.h"

namespace Game::DrawClub::NumbersPainting {

/// A picture in the gallery; a tap opens it.
class PictureButton : public Component {
public:
    /// Without a sprite it shows an empty sheet.
    void Initialize(int id, Ref<Engine::Sprite> sprite);
    bool IsInteractable() const { return button->interactable; }
    void SetInteractable(bool to) { button->SetInteractable(to); }
    void Button_OnButtonPressed();

private:
    int id = 0;
    Ref<Engine::Image> pictureImage;
    Ref<Engine::Button> button;
    FIELDS(pictureImage, button)
};

} // namespace Game::DrawClub::NumbersPainting
