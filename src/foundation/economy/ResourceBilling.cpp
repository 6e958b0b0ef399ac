#include "foundation/economy/ResourceBilling.h"

namespace GameResources {

void ResourceBilling::SetPrice(int to) {
    price = to;
    OnPriceChanged.Raise(price);
}

Resource& ResourceBilling::Purse() {
    if (!purse) purse = ResourceSystem::GetResource(resourceType);
    return *purse;
}

bool ResourceBilling::IsCanConsume() { return Purse().IsCanConsume(price); }

bool ResourceBilling::Buy() {
    if (!IsActive) return false;
    const bool canPay = IsCanConsume();
    if (canPay) Purse().SetCount(Purse().Count() - price);
    (canPay ? OnPurchaseSucceeded : OnPurchaseFailed).Raise();
    return canPay;
}

COMPONENT(ResourceBilling, Component, SetPrice, Buy)

} // namespace GameResources
