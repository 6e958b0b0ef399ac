#include "location/life/things/shelves/ShelfItem.h"

#include "engine/tween/Tween.h"

namespace Location {

using Engine::Tween;
using enum ItemStep;
using enum TakerType;

COMPONENT(ShelfItem, HeldItem, EnableMovement)
COMPONENT(ItemShelfActivity, ShelfItem)
COMPONENT(ItemCupboardActivity, ShelfItem)
COMPONENT(RewardActivity, ShelfItem)

constexpr float secondsPerUnit = 0.02f; // on the way into a slot

void ShelfItem::OnCreated() {
    HeldItem::OnCreated();
    if (spriteRenderers.empty()) spriteRenderers = object->GetAll<Engine::SpriteRenderer>();
}

void ShelfItem::MoveOnTargetPos(Transform& target, float delay) {
    Tween::KillAll(transform);
    EnableCollider(false);
    EnableMovement(false);
    Tween::Move(transform, target.Position(),
                Distance(transform->Position(), target.Position()) * secondsPerUnit)
        .Delay(delay)
        .Ease(Engine::Ease::Linear)
        .Then(this, [this, slot = Ref(&target)] {
            EnableMovement(true);
            EnableCollider(true);
            if (slot) startPosition = slot->Position();
            Arrive();
        });
}

void ShelfItem::SetMaskInteraction(Engine::MaskInteraction mode) {
    if (!needMask) return;
    for (const auto& renderer : spriteRenderers)
        if (renderer) renderer->mask = mode;
}

// clang-format off
static const ItemRules::Row inBasket = {{BACKET_HOLDER},         {Lie},         {GoHome}};
static const ItemRules::Row onShelf  = {{ITEMS_ON_SHELF_HOLDER}, {ForgetPlace}, {ForgetPlace}};

static const ItemRules shelfToy = {
    .rows = {inBasket, onShelf, {{PERSONAGE}, {Hang, Centre}, {GoHome}}}};

static const ItemRules cupboardToy = {
    .rows = {inBasket, onShelf, {{PERSONAGE}, {Hang, Centre, Unmask}, {GoHome, Unmask}}},
    .picked = {Unmask}, .arrived = {Mask}};

static const ItemRules reward = {
    .rows = {
        {{PERSONAGE}, {Hang, ColliderOff, Hide}, {GoHome, ColliderOn, Show}},
        {{},          {Hang},                    {GoHome}}},
    .leavesNoPlace = {GoHome},
    .picked = {Unmask}, .arrived = {Mask}};
// clang-format on

const ItemRules& ItemShelfActivity::Rules() const { return shelfToy; }
const ItemRules& ItemCupboardActivity::Rules() const { return cupboardToy; }
const ItemRules& RewardActivity::Rules() const { return reward; }

} // namespace Location
