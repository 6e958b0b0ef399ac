#pragma once

#include "foundation/widgets/retractable/RetractableBase.h"
#include "minigames/drawing_art/poster/lists/ItemsPanel.h"

namespace Game::Poster {

/// The tab of a category. Of all there are, the one that was tapped last is marked.
class ElementButton : public Component {
public:
    Event<ElementButton&> OnClick;

    PosterElementType ElementType() const { return elementType; }
    void Click();
    void SetImage(Ref<Engine::Sprite> sprite) { image->sprite = std::move(sprite); }
    /// These two do nothing without a panel.
    void ShowPanel() { EnablePanel(true); }
    void HidePanel() { EnablePanel(false); }

protected:
    void OnCreated() override;
    void OnDestroyed() override { OnClickStatic.Remove(this, &ElementButton::Mark); }

private:
    void Mark(ElementButton& clicked);
    void EnablePanel(bool on);

    static inline Event<ElementButton&> OnClickStatic;

    Ref<Engine::Sprite> selectedSprite, notSelectedSprite;
    bool isSelected = false;
    Ref<Engine::Button> button; ///< none: its own
    Ref<Engine::Image> image;   ///< for `SetImage`; none: its own
    PosterElementType elementType = PosterElementType::Background;
    Ref<Additions::RetractableUI::RetractablePanel> panel;
    FIELDS(selectedSprite, notSelectedSprite, isSelected, button, image, elementType, panel)
};

/// Lets the tabs switch the items panel.
class ElementButtonsHandler : public Component {
protected:
    void OnCreated() override;

private:
    void Switch(ElementButton& button) { itemsPanel->SwitchCategory(button.ElementType()); }

    std::vector<Ref<ElementButton>> elementButtons;
    Ref<ItemsPanel> itemsPanel;
    FIELDS(elementButtons, itemsPanel)
};

/// A button with a picture and a number, which grows out of nothing and shrinks back to it.
class TypeButton : public Additions::RetractableUI::RetractableButton {
public:
    Event<int> OnClick; ///< after the squeeze, with its number

    void Init(Ref<Engine::Sprite> sprite, int index);
    void Show(float time, float scale, Callback<> completed = {}) override;
    void Hide(float time, float scale, Callback<> completed = {}) override;

protected:
    void OnClickComplete() override { OnClick.Raise(blueprintIndex); }

private:
    Ref<Engine::Image> icon;
    int blueprintIndex = 0;
    FIELDS(icon)
};

} // namespace Game::Poster
