#include "foundation/economy/ResourceBilling.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "foundation/economy/PurchaseJoy.h"
#include "foundation/economy/ResourceViewInteractive.h"

namespace GameResources {

using AnimatedAccrualConsumption::ResourceViewInteractive;

constexpr float payingSlide = 5; // mm; shorter than that of a tap which costs nothing

bool IsScrollingPast() {
    return std::ranges::any_of(Engine::Fingers::All(), [](const Engine::Finger& finger) {
        return finger.IsOver() && finger.Way() > payingSlide * Engine::Screen::pixelsPerMillimetre;
    });
}

void ResourceBilling::SetPrice(int to) {
    price = to;
    OnPriceChanged.Raise(price);
}

Resource& ResourceBilling::Purse() {
    if (!purse) purse = ResourceSystem::GetResource(resourceType);
    return *purse;
}

bool ResourceBilling::IsCanConsume() { return !NothingForSale::Holds() && Purse().IsCanConsume(price); }

bool ResourceBilling::Buy() {
    if (!IsActive) return false;
    const bool canPay = IsCanConsume();
    if (canPay) Purse().SetCount(Purse().Count() - price);
    (canPay ? OnPurchaseSucceeded : OnPurchaseFailed).Raise();
    return canPay;
}

bool ResourceBilling::CanPayFor(Ref<Transform> thing) {
    if (IsCanConsume()) return true;
    refusal.Play(thing);
    ResourceViewInteractive::Refuse(resourceType);
    return false;
}

void ResourceBilling::Celebrate(const Transform& thing) {
    ResourceViewInteractive::Consume(price, resourceType, Game::Scripts::Common::PlaceInWorld(thing));
    if (const auto joy = thing.Get<PurchaseJoy>()) joy->Burst();
}

COMPONENT(ResourceBilling, Component, SetPrice, Buy)

} // namespace GameResources
