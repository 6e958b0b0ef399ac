#pragma once

#include "foundation/economy/Resource.h"

namespace GameResources {

/// A price. To sell something, ask `IsCanConsume`, `Buy`, and let the diamonds fly with
/// `ResourceViewInteractive::Consume`. What is bought must be saved within the same Preferences::Group as
/// `Buy`, so that the player never pays without getting it.
class ResourceBilling : public Component {
public:
    bool IsActive = true;

    int Price() const { return price; }
    void SetPrice(int to);
    GameResources::ResourceType ResourceType() const { return resourceType; }
    bool IsCanConsume();
    /// Takes the price. False when it is too high, or when the billing is not active: then nothing has
    /// happened.
    bool Buy();

    Event<> OnPurchaseSucceeded, OnPurchaseFailed;
    Event<int> OnPriceChanged;

private:
    Resource& Purse();

    GameResources::ResourceType resourceType = GameResources::ResourceType::Diamonds;
    int price = 0;
    std::shared_ptr<Resource> purse;
    FIELDS(IsActive, resourceType, price, OnPurchaseSucceeded, OnPurchaseFailed)
};

} // namespace GameResources
