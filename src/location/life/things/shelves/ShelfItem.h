#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/life/things/held/HeldItem.h"

namespace Location {

/// What a shelf needs of the things in its slots.
class IItemShelfControl {
public:
    virtual ~IItemShelfControl() = default;

    /// Flies there after `delay` seconds, and is at home there. Meanwhile no finger takes it.
    virtual void MoveOnTargetPos(Transform& target, float delay) = 0;
    /// Flies home.
    virtual void ResetPos() = 0;
    virtual void SetStartPosition(Vec3 startPos) = 0;
    virtual void SetRotation(Vec3 rot) = 0;
    /// False on its way into a slot.
    virtual bool IsEnabled() const = 0;
};

/// A thing with a table that lives in a slot.
class ShelfItem : public HeldItem, public IItemShelfControl {
public:
    void MoveOnTargetPos(Transform& target, float delay) override;
    void ResetPos() override { MoveOnPosition(startPosition); }
    void SetStartPosition(Vec3 startPos) override { startPosition = startPos; }
    void SetRotation(Vec3 rot) override { MovableActivity::SetRotation(rot); }
    /// Hides the component's own switch: this asks the collider.
    bool IsEnabled() const override { return coll && coll->IsEnabled(); }

    void EnableMovement(bool enable) { IsCanMove = enable; }
    void SetMaskInteraction(Engine::MaskInteraction mode) override;

    FIELDS(needMask, spriteRenderers)

protected:
    void OnCreated() override;

    bool needMask = true;                                     ///< false: `Mask` and `Unmask` do nothing
    std::vector<Ref<Engine::SpriteRenderer>> spriteRenderers; ///< that are masked; its own unless said
};

/// A toy from a shelf: dolls hold it, baskets take it.
class ItemShelfActivity : public ShelfItem {
protected:
    const ItemRules& Rules() const override;
};

/// The same from a cupboard, where it is seen only inside the cupboard's mask.
class ItemCupboardActivity : public ShelfItem {
protected:
    const ItemRules& Rules() const override;
};

/// A cup that was won. In a doll's hands it is seen as her prop.
class RewardActivity : public ShelfItem {
public:
    RewardActivity() { needMask = false; }

protected:
    const ItemRules& Rules() const override;
};

/// Which kind of thing something to wear is while it lies in a shop.
struct ItemShelfTypes {
    static inline const std::map<ItemType, ActivityType> ShelfItemTypes = {
        {ItemType::Dress, ActivityType::SHOP_OUTFIT},      {ItemType::Shoes, ActivityType::SHOP_ACCESSORY},
        {ItemType::Earring, ActivityType::SHOP_ACCESSORY}, {ItemType::Glasses, ActivityType::SHOP_ACCESSORY},
        {ItemType::Hat, ActivityType::SHOP_ACCESSORY},     {ItemType::Beads, ActivityType::SHOP_ACCESSORY}};
};

} // namespace Location
