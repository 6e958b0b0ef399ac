#pragma once

#include "foundation/economy/Resource.h"

namespace GameResources {

/// A price. What is bought has to be saved in the same Preferences::Group as the payment: then a game that is
/// killed at any moment has done both or neither.
///
///     if (!price->IsCanConsume()) return;
///     {
///         Preferences::Group together;
///         if (!price->Buy()) return;
///         RememberWhatWasBought();
///     }
///     ResourceViewInteractive::Consume(price->Price(), price->ResourceType(), transform->Position());
class ResourceBilling : public Component {
public:
    bool IsActive = true;

    int Price() const { return price; }
    void SetPrice(int to);
    GameResources::ResourceType ResourceType() const { return resourceType; }
    bool IsCanConsume();
    /// Takes the price. False, and nothing taken, when it is too high or the billing is not active.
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
