#pragma once

#include "engine/ui/Image.h"

namespace Game::Characters_UI::Scripts {

/// Opens and closes the panel with all dolls. It shows what the panel tells it.
class ShowHideButton : public Component {
public:
    Event<> OnPressed;

    bool IsHidden() const { return hidden; }
    void SetHidden(bool to);
    /// For the button, and for lessons that press it.
    void Button_OnClick() { OnPressed.Raise(); }

private:
    Ref<Engine::Image> buttonImage;
    Ref<Engine::Sprite> showedImage, hiddenImage; ///< while the panel is seen, and while it is not
    bool hidden = true;
    FIELDS(buttonImage, showedImage, hiddenImage, hidden, OnPressed)
};

} // namespace Game::Characters_UI::Scripts
