#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Image.h"

namespace Game::DrawClub::NumbersPainting {

/// A picture in the gallery; a tap opens it.
class PictureButton : public Component {
public:
    /// Without a sprite it shows an empty sheet.
    void Initialize(int id, Ref<Engine::Sprite> sprite);
    bool IsInteractable() const { return _button->interactable; }
    void SetInteractable(bool to) { _button->SetInteractable(to); }
    void Button_OnButtonPressed();

private:
    int _id = 0;
    Ref<Engine::Image> _pictureImage;
    Ref<Engine::Button> _button;
    FIELDS(_pictureImage, _button)
};

} // namespace Game::DrawClub::NumbersPainting
