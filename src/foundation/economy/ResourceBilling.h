#pragma once

#include "engine/device/Preferences.h"
#include "foundation/economy/Resource.h"

namespace GameResources {

/// A price.
///
///     if (!price->IsCanConsume()) return;
///     if (!price->BuyAndKeep([this] { RememberWhatWasBought(); })) return;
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
    /// The same, and `keep` saves what was bought: a game that is killed at any moment has done both or
    /// neither.
    template <std::invocable Keep> bool BuyAndKeep(const Keep& keep) {
        const Engine::Preferences::Group together;
        if (!Buy()) return false;
        keep();
        return true;
    }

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
