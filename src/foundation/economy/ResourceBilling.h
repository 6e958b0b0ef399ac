#pragma once

#include "engine/device/Preferences.h"
#include "foundation/economy/Resource.h"
#include "foundation/widgets/pulses/HeadShake.h"

namespace GameResources {

/// As long as one of these lives, nothing is for sale: each price answers as if it were too high. For lessons
/// in which a child taps at everything.
class NothingForSale {
public:
    NothingForSale() { ++count; }
    ~NothingForSale() { --count; }
    NothingForSale(const NothingForSale&) = delete;
    static bool Holds() { return count > 0; }

private:
    static inline int count = 0;
};

/// Whether the finger that taps a price in a list may have begun to scroll it slowly. That one pays nothing.
bool IsScrollingPast();

/// A price.
///
///     if (price->PayFor(transform, [this] { RememberWhatWasBought(); })) ShowThatItIsHers();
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

    /// For whatever a tap buys. The diamonds fly to `thing`, whose `PurchaseJoy`, if it has one, bursts. With
    /// too few of them thing and counter shake softly, and nothing else happens.
    template <std::invocable Keep> bool PayFor(Ref<Transform> thing, const Keep& keep) {
        if (!CanPayFor(thing) || !BuyAndKeep(keep)) return false;
        Celebrate(*thing);
        return true;
    }
    /// The first half of it, for those who have more to ask before they pay.
    bool CanPayFor(Ref<Transform> thing);

    Event<> OnPurchaseSucceeded, OnPurchaseFailed;
    Event<int> OnPriceChanged;

private:
    Resource& Purse();
    void Celebrate(const Transform& thing);

    GameResources::ResourceType resourceType = GameResources::ResourceType::Diamonds;
    int price = 0;
    std::shared_ptr<Resource> purse;
    Game::Scripts::Components::HeadShake refusal;
    FIELDS(IsActive, resourceType, price, OnPurchaseSucceeded, OnPurchaseFailed)
};

} // namespace GameResources
