#pragma once

#include "engine/ui/Image.h"

namespace UISelect {

class ISelectable {
public:
    virtual ~ISelectable() = default;
    virtual bool IsSelected() const = 0;
    virtual void SetSelected(bool value) = 0;
};

/// Shows that something is chosen.
class SelectedHighlight : public Component, public ISelectable {
public:
    bool IsSelected() const override { return selected; }
    void SetSelected(bool value) override;

    FIELDS(highlightImage, selectedColor, notSelectedColor, shadow, outline)

private:
    Ref<Engine::Image> highlightImage; ///< takes one of the two colours
    Color selectedColor, notSelectedColor;
    Ref<Engine::Graphic> shadow, outline; ///< are seen only while it is chosen
    bool selected = false;
};

} // namespace UISelect

namespace Game::Scripts::Common {

/// Base of buttons of which one is chosen at a time.
class SelectableButton : public Component {
public:
    void Click() { OnClicked.Raise(*this, true); }
    /// Only moves the highlight.
    void ClickWithoutNotify() { OnClicked.Raise(*this, false); }

    FIELDS(groupID, selectedHighlight)

protected:
    virtual void OnClick() = 0; ///< what the button does
    void OnCreated() override { OnClicked.Add(this, &SelectableButton::React); }
    void OnDestroyed() override { OnClicked.Remove(this, &SelectableButton::React); }

private:
    void React(SelectableButton& clickedButton, bool notify);

    static inline Event<SelectableButton&, bool> OnClicked; ///< of all groups
    int groupID = 0;
    Ref<UISelect::SelectedHighlight> selectedHighlight;
};

} // namespace Game::Scripts::Common
