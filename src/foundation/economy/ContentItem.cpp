#include "foundation/economy/ContentItem.h"

#include "engine/device/Preferences.h"

namespace Common {

namespace Preferences = Engine::Preferences;

constexpr float priceStays = 1.25f; // s after the purchase, while the diamonds fly to it

static std::string BuyKey(const CustomComponents::UniqueID& id) { return "Content Item - " + id.ID(); }

bool ContentItem::IsItemBought() const { return Preferences::Has(BuyKey(*uniqueID)); }

void ContentItem::SetBoughtState() { Preferences::SetInt(BuyKey(*uniqueID), 1); }

void ContentItem::ShowPrice(bool on) {
    if (pricePanel) pricePanel->SetActive(on);
}

void ContentItem::OnShown() {
    ShowPrice(!MayBeUsed());
    if (!IsItemFree()) (IsItemBought() ? OnUnlocked : OnLocked).Raise();
}

void ContentItem::Click() {
    if (MayBeUsed())
        OnSucceededClick.Raise();
    else
        Purchase();
}

void ContentItem::Purchase() {
    if (GameResources::IsScrollingPast()) return;
    if (!resourceBilling->PayFor(transform, [this] { SetBoughtState(); })) return;
    CallAfter(priceStays, {this, [this] { ShowPrice(false); }});
    OnUnlocked.Raise();
    OnBought.Raise();
}

COMPONENT(ContentItem, Component, Click)

} // namespace Common
