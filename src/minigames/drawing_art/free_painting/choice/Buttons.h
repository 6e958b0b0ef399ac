#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Image.h"

namespace FreePainting {

/// Takes over the button on its object; what the scene has bound to that stays.
class ButtonBase : public Component {
public:
    Event<Ref<ButtonBase>> OnButtonClick;

    virtual void OnButton() { OnButtonClick.Raise(this); }
    virtual void SetInteractable(bool on);

    FIELDS(OnButtonClick)

protected:
    void OnCreated() override;

private:
    Ref<Engine::Button> button;
};

/// One of all such buttons shows its image "ImageSelected". A choice locks them all, until `SetInteractable`.
class ButtonDecorTypeSelect : public ButtonBase {
public:
    static inline Event<Ref<ButtonDecorTypeSelect>> OnSelected;

    void OnButton() override;
    void SetSelected(bool selected);

protected:
    void OnCreated() override;
    void OnShown() override { OnSelected.Add(this, &ButtonDecorTypeSelect::Follow); }
    void OnHidden() override { OnSelected.Remove(this, &ButtonDecorTypeSelect::Follow); }

private:
    void Follow(Ref<ButtonDecorTypeSelect> chosen) { SetSelected(chosen.Get() == this); }

    Ref<Engine::Image> imageSelected;
};

} // namespace FreePainting
