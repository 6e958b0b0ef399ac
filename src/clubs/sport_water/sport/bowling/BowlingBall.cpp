#include "clubs/sport_water/sport/bowling/BowlingBall.h"

namespace Location::SportClub {

using enum ItemStep;
using enum TakerType;

COMPONENT(BowlingBallController, AStartTakerInializator)
COMPONENT(BowlingBallActivity, ShelfItem)

// clang-format off
static const ItemRules bowlingBall = {
    .rows = {
        {{BOWLING_BAG},          {Hang, ColliderOff}, {GoHome}},
        {{BOWLING_BALLS_HOLDER}, {KeepPlace},         {ForgetPlace}},
        {{PERSONAGE},            {Hang},              {ColliderOn, GoHome}}}};
// clang-format on

const ItemRules& BowlingBallActivity::Rules() const { return bowlingBall; }

void BowlingBallActivity::OnCreated() {
    ShelfItem::OnCreated();
    controller = Get<BowlingBallController>();
    onStartPosition.Add(this, &BowlingBallActivity::OnCameHome);
}

void BowlingBallActivity::OnStarted() {
    ShelfItem::OnStarted();
    controller->SetOnTaker();
    startTaker = currentTaker;
}

void BowlingBallActivity::OnDragStart() {
    ShelfItem::OnDragStart();
    if (!isThisObject) return;
    transform->SetScale(1);
    controller->PostEventStartDrag();
}

void BowlingBallActivity::OnDragEnd() {
    if (isThisObject) transform->SetScale(1);
    ShelfItem::OnDragEnd();
}

void BowlingBallActivity::OnCameHome() {
    if (startTaker) BackOnStart();
}

void BowlingBallActivity::BackOnStart() {
    object->SetParent(startParent.Get());
    transform->SetScale(1);
    if (startTaker) {
        startTaker->SetActivity(*this);
    } else if (!shelfItemsHolderController) {
        ResetPos();
    } else if (!shelfItemsHolderController->TakeBack(*object)) {
        return ResetPos(); // the rack is full
    }
    controller->PostEventBackOnStart();
}

} // namespace Location::SportClub
