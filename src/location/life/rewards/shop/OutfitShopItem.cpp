#include "location/life/rewards/shop/OutfitShopItem.h"

#include "location/core/ActivityTaker.h"
#include "location/life/things/shelves/ShelfItem.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using Game::Scripts::CharactersModule::StandingPose;
using Item = OutfitShopItemActivity;

COMPONENT(OutfitShopController, Component)
COMPONENT(OutfitShopItemActivity, MovableActivity)

constexpr float scaleOnMannequin = 0.9f, scaleOnShelf = 0.7f;
constexpr int orderOnMannequin = 4;
constexpr float flightTime = 0.5f; // s, to a shelf

// ---- what it is ----

void OutfitShopController::Initialize(::ItemType type, const std::string& skin, Ref<Engine::Sprite> picture) {
    itemType = type;
    skinName = skin;
    spriteRenderer->sprite = picture;
    if (picture && pictureSize > 0)
        spriteRenderer->transform->SetScale(pictureSize / picture->Size().Length());
}

std::string OutfitShopController::GetTargetStandingSkin(StandingPose pose) const {
    return SkinNameFor(skinName, pose);
}

// ---- where it goes ----

void Item::SetKindFor(ItemType type) {
    const auto kind = ItemShelfTypes::ShelfItemTypes.find(type);
    activityType = kind == ItemShelfTypes::ShelfItemTypes.end() ? ActivityType::SHOP_ACCESSORY : kind->second;
}

void Item::OnCreated() {
    MovableActivity::OnCreated();
    startOrder = sortingGroup->Order();
}

void Item::Initialize() {
    if (currentTaker) return; // it was put on its shelf as soon as it was made
    MovableActivity::Initialize();
    startLocalPosition = transform->LocalPosition();
}

void Item::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!place) return;
    if (place->takerType == TakerType::PERSONAGE) UseUp(*place);
    if (place->takerType == TakerType::SHOP_SHELF) SettleOn(*place, scaleOnShelf);
    if (place->takerType == TakerType::SHOP_MANNEQUIN) {
        ChangeLayer("OverDefault");
        ChangeSortingOrder(orderOnMannequin);
        SettleOn(*place, scaleOnMannequin);
    }
}

void Item::HangOn(ActivityTaker& place) {
    startTaker = &place;
    EnableCollider(true); // its capsule has switched it off
    if (isThisObject) return;
    TryToBreakTaker();
    Engine::Tween::KillAll(transform);
    object->SetParent(nullptr);
    UpLayerForDrag(); // she sees where it goes
    Engine::Tween::Move(transform, place.activityPosition->Position(), flightTime).Then(this, [this] {
        BackLayer();
        BackOnStart();
    });
}

void Item::SettleOn(ActivityTaker& place, float scale) {
    transform->SetScale(scale);
    startParent = place.object;
    startTaker = &place;
    startPosition = transform->Position();
    onSettled.Raise();
    onAdd.Raise(*object);
}

void Item::UseUp(ActivityTaker& doll) {
    IsCanMove = false; // a capsule switches the collider on again when it comes round
    EnableCollider(false);
    ShowImages(*object, false);
    doll.Release(*this);
    LocationSounds::PlayActivitySound(ActivityType::SHOP_OUTFIT);
    onRemove.Raise(*object);
}

void Item::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (!place) return;
    BackSortingOrder();
    if (place->takerType == TakerType::SHOP_SHELF || place->takerType == TakerType::SHOP_MANNEQUIN)
        onRemove.Raise(*object);
}

void Item::BackOnStart() {
    if (startTaker) {
        const Vec3 dropped = transform->Position();
        startTaker->SetActivity(*this);
        transform->SetPosition(dropped);
        MoveOnPosition(startPosition);
    } else if (startParent) {
        object->SetParent(startParent.Get());
        MoveOnLocalPosition(startLocalPosition);
    } else
        MovableActivity::BackOnStart();
}

void Item::PlayStartDragSound() { LocationSounds::PlayActionSound(ActionsTypes::CLOTH_START_DRAG); }

} // namespace Location
