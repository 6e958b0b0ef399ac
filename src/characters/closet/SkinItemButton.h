#pragma once

#include "foundation/Kinds.h"
#include "foundation/economy/ResourceBilling.h"
#include "foundation/widgets/SelectableButton.h"

namespace FittingScene {

/// One thing to wear in a list, on a template with a `ContentItem`. At most one of each kind is selected.
class SkinItemButton : public Component {
public:
    Event<::ItemType, const std::string&> OnSucceededClick; ///< to put on; not for the one that is selected

    ::ItemType ItemType() const { return itemType; }
    /// What it puts on. A name that holds "null" takes off.
    const std::string& Skin() const { return skin; }
    bool TakesOff() const { return skin.find("null") != std::string::npos; }

    /// For the content item's click.
    void Button_OnClick();
    /// Selects it without putting it on.
    void Highlight();
    void SetSelectedState(bool selected);
    /// Shown ones come to the front of the list: first what takes off, then what costs no diamonds.
    void SetActiveIfNotHidden(bool value);
    /// For good: it is not offered here.
    void SetHiddenState();

protected:
    void OnCreated() override;
    void OnShown() override;

private:
    void SkinItemButton_OnSucceededClick(SkinItemButton& sender);

    ::ItemType itemType{};
    std::string skin = "null";
    Ref<UISelect::ISelectable> state; ///< shows that it is selected
    Ref<GameResources::ResourceBilling> resourceBilling;
    bool isHidden = false;
    FIELDS(itemType, skin, state, resourceBilling, OnSucceededClick)
};

/// The things of one kind, as templates in the order of the list.
struct SkinItem {
    ::ItemType ItemType{};
    std::vector<Ref<SkinItemButton>> Variants;

    FIELDS(ItemType, Variants)
};

} // namespace FittingScene
