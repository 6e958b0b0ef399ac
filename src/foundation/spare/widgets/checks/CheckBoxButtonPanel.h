#pragma once

#include "engine/ui/Image.h"
#include "foundation/widgets/retractable/RetractableBase.h"

namespace Additions::RetractableUI::Checks {

/// Base of the buttons of a `CheckBoxButtonPanel`.
class CheckBoxButton : public Component {
public:
    Event<CheckBoxButton&> OnClick;

    void Click() { OnClick.Raise(*this); }
    void SetImage(Ref<Engine::Sprite> sprite) { image->SetSprite(sprite); }

    FIELDS(button, image)

protected:
    void OnCreated() override { button->onClick.Add(this, &CheckBoxButton::Click); }

private:
    Ref<Engine::Button> button;
    Ref<Engine::Image> image;
};

/// Base of panels with buttons that the scene has placed, of which one is chosen.
class CheckBoxButtonPanel : public RetractablePanel {
public:
    Event<CheckBoxButton&> OnButtonClick; ///< also when code chooses one

    void Init(std::vector<Ref<CheckBoxButton>> buttons);
    void DefaultSelectedButton(int index) { SelectButton(*buttonList.at(size_t(index))); }
    void SelectButton(CheckBoxButton& button);

    FIELDS(defaultButtonPath, selectButtonPath)

private:
    std::string defaultButtonPath = "Image/CheckPanel/defaultButton";
    std::string selectButtonPath = "Image/CheckPanel/selectButton";
    Ref<Engine::Sprite> defaultBox, selectBox;
    std::vector<Ref<CheckBoxButton>> buttonList;
    Ref<CheckBoxButton> currentButton;
};

} // namespace Additions::RetractableUI::Checks
