#pragma once

#include "engine/draw/Sprite.h"
#include "foundation/economy/ResourceBilling.h"
#include "foundation/patterns/UniqueID.h"

namespace Common {

/// Something that the player can have, free or for diamonds: an outfit in the fitting room, a doll. A tap
/// uses it, buys it, or only says so when there are too few diamonds. Its `UniqueID` is what the purchase is
/// saved under.
class ContentItem : public Component {
public:
    enum class ItemType : std::int32_t { Free = 1, Paid = 2 };

    ItemType Type() const { return type; }
    /// A picture of it, for shelves and mannequins.
    Ref<Engine::Sprite> MainImage() const { return mainImage; }

    bool IsItemFree() const { return type == ItemType::Free; }
    /// These three also work on templates. An heir may keep elsewhere what has been bought.
    virtual bool IsItemBought() const;
    virtual void SetBoughtState();
    bool MayBeUsed() const { return IsItemFree() || IsItemBought(); }

    /// For the item's button.
    void Click();

    Event<> OnUnlocked, OnLocked; ///< when it is shown, and when it has been bought; never for free items
    Event<> OnBought;             ///< a tap has just paid for it
    Event<> OnSucceededClick;     ///< it was tapped and may be used

protected:
    void OnShown() override;

private:
    void ShowPrice(bool on);
    void Purchase();

    ItemType type = ItemType::Free;
    Ref<Object> pricePanel;
    Ref<Engine::Sprite> mainImage;
    Ref<CustomComponents::UniqueID> uniqueID;
    Ref<GameResources::ResourceBilling> resourceBilling;
    FIELDS(type, pricePanel, mainImage, uniqueID, resourceBilling, OnUnlocked, OnLocked, OnBought,
           OnSucceededClick)
};

} // namespace Common
