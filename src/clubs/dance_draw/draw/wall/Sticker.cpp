#include "clubs/dance_draw/draw/wall/Sticker.h"

#include "engine/physics/Colliders.h"
#include "engine/tween/Tween.h"
#include "framework/services/DelayedCallHandler.h"

namespace Location::DrawClub {

COMPONENT(StickerController, AStartTakerInializator)
COMPONENT(StickerActivity, HeldItem)

constexpr int stuckOrder = -3010; // on the bare wall
constexpr int flyingOrder = 1;
constexpr float ownAreaDelay = 0.2f; // s

void StickerController::SetStickerRenderer(Ref<Engine::Sprite> picture) {
    if (const auto area = Get<Engine::BoxCollider>()) area->SetSize(picture->Size());
    Get<Engine::SpriteRenderer>()->sprite = std::move(picture);
}

const ItemRules& StickerActivity::Rules() const {
    using enum ItemStep;
    using enum TakerType;
    // clang-format off
    static const ItemRules rules{
        .rows = {
            {{PERSONAGE},         {Hang, Centre, OrderZero}, {GoHome, BackOrder}},
            {{BACKET_HOLDER},     {OrderZero, Lie},          {GoHome, BackOrder, Unmask}},
            {{WALL_HOLDER},       {Lie},                     {GoHome}},
            {{MASHINE_FOR_PAPER}, {Hang, ColliderOff},       {GoHome, Unmask}},
            {{},                  {},                        {GoHome}}},
        .leavesNoPlace = {GoHome},
        .picked = {OrderZero},
        .pickSound = ActionsTypes::POSTER_START_DRAG};
    // clang-format on
    return rules;
}

void StickerActivity::OnStarted() {
    if (stickerController) stickerController->SetOnTaker();
    HeldItem::OnStarted();
    KOZ::DelayedCallHandler::DelayedCall({this, &StickerActivity::SetOwnDragArea}, ownAreaDelay,
                                         /*undestroyable*/ false);
}

/// A doll who looks to the right turns what she holds.
void StickerActivity::OnLateFrame() {
    const bool isSeenFromBehind = transform->Forward().z < 0;
    Get<Engine::SpriteRenderer>()->mirrored = isSeenFromBehind;
}

void StickerActivity::Initialize() {
    HeldItem::Initialize();
    if (!landingPoint) return;
    startPosition = *landingPoint;
    startOrder = stuckOrder;
}

void StickerActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (!place) return;
    if (place->takerType == TakerType::BACKET_HOLDER || place->takerType == TakerType::MASHINE_FOR_PAPER)
        SetMaskInteraction(Engine::MaskInteraction::VisibleOutside);
}

void StickerActivity::OnDragEnd() {
    if (isThisObject) ChangeSortingOrder(stuckOrder);
    HeldItem::OnDragEnd();
}

void StickerActivity::BackOnStart() {
    BackSortingOrder(); // in the basket it would lie behind the wickerwork
    HeldItem::BackOnStart();
}

void StickerActivity::SetMaskInteraction(Engine::MaskInteraction mode) {
    Get<Engine::SpriteRenderer>()->mask = mode;
}

void StickerActivity::FlyTo(ActivityTaker& wall, Vec3 point, float seconds) {
    landingPoint = point;
    ChangeLayer("OverDefault");
    ChangeSortingOrder(flyingOrder);
    Engine::Tween::Move(transform, point, seconds).Then(this, [this, wall = Ref(&wall)] {
        BackLayer();
        ChangeSortingOrder(stuckOrder);
        wall->SetActivity(*this);
    });
}

} // namespace Location::DrawClub
