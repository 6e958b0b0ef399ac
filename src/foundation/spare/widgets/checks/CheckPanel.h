#pragma once

#include "engine/ui/Image.h"
#include "foundation/spare/widgets/endless/InfiniteScrollA.h"
#include "foundation/widgets/retractable/RetractableBase.h"

namespace Additions::RetractableUI::Checks {

/// One of the boxes of a `CheckPanel`: an icon on a plate.
class CheckBox : public Component {
public:
    Event<CheckBox&> OnCkick;

    void Init(Ref<Engine::Sprite> sprite, int place);
    void Click() { OnCkick.Raise(*this); }
    void SetImage(Ref<Engine::Sprite> plate) { image->SetSprite(plate); }
    void SetItemColor(Color color) { item->SetColor(color); }

    int Index() const { return index; }
    Ref<Engine::Sprite> Sprite() const { return item->sprite; }

    FIELDS(image, button, item)

protected:
    void OnCreated() override { button->onClick.Add(this, &CheckBox::Click); }

private:
    Ref<Engine::Image> image, item; ///< the plate and the icon
    Ref<Engine::Button> button;
    int index = 0;
};

/// Base of panels that make a box for each of their icons, of which one is chosen.
class CheckPanel : public RetractablePanel {
public:
    /// Adds the boxes.
    virtual void SpawnBox();
    /// Also the one that is chosen already tells of it again.
    void SelectBox(CheckBox& checkBox);
    /// The first when there is no such box.
    void SetDefaultSelected(int index);
    void ShakeContent(float force) { infiniteScroll->ShakeContent(force); }

    FIELDS(content, scrollContent, infiniteScroll, autoInitialization, defaultBoxPath, selectBoxPath,
           checkBoxPath)

protected:
    void OnCreated() override;
    void OnStarted() override;

    virtual std::vector<Ref<Engine::Sprite>> GetIcon() const = 0;
    // A box has been chosen; both are called.
    virtual void GetItemFromIndex(int index) {}
    virtual void GetItemFromBox(CheckBox& checkBox) {}

    // Of an endless panel. Who derives calls their `Init` once the boxes are there.
    Ref<InfiniteScroll::ScrollContentA> scrollContent;
    Ref<InfiniteScroll::InfiniteScrollA> infiniteScroll;

private:
    Ref<Object> content;            ///< gets the boxes
    bool autoInitialization = true; ///< they are made when it starts
    std::string defaultBoxPath = "Image/CheckPanel/defaultBox", selectBoxPath = "Image/CheckPanel/selectBox";
    std::string checkBoxPath = "Prefabs/CheckPanel/CheckBox";
    Ref<Engine::Sprite> defaultBox, selectBox;
    Ref<CheckBox> boxTemplate;
    std::vector<Ref<CheckBox>> boxes;
    Ref<CheckBox> currentCheck;
};

} // namespace Additions::RetractableUI::Checks
