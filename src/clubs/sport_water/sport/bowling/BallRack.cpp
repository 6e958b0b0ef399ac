#include "clubs/sport_water/sport/bowling/BallRack.h"

#include "engine/tween/Tween.h"
#include "location/life/things/shelves/ShelfItem.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

using Engine::Tween;

COMPONENT(BowlingBallHolderController, ShelfItemsHolderController)
COMPONENT(BowlingBallHolderTaker, ShelfItemsHolderTaker)
COMPONENT(BallMashineAutomatController, Component)

constexpr float roomDelay = 0.05f; // s for which a ball waits while the others make room
constexpr float rollOut = 0.2f;    // s out of the machine

static void Put(Ref<Object> ball, ItemPosition& slot, float delay) {
    slot.Item = ball;
    if (ball) ball->Get<IItemShelfControl>()->MoveOnTargetPos(*slot.transform, delay);
}

void BowlingBallHolderController::LiningUpItems(Object& item, ItemPosition& insert, ItemPosition& free) {
    const auto target = std::find(listItemsPoses.begin(), listItemsPoses.end(), &insert);
    auto gap = std::find(listItemsPoses.begin(), listItemsPoses.end(), &free);
    for (const int step = gap < target ? 1 : -1; gap != target; gap += step) Put(gap[step]->Item, **gap, 0);
    Put(&item, insert, &insert == &free ? 0 : roomDelay);
}

void BowlingBallHolderTaker::SetActivity(Activity& target) {
    if (IsCanUsed(target)) ShelfItemsHolderTaker::SetActivity(target);
}

void BowlingBallHolderTaker::BreakAction(Activity* target) {
    ShelfItemsHolderTaker::BreakAction(target);
    if (target) holderController->FreePosition(*target->object);
}

void BallMashineAutomatController::MoveBallInMachine(Activity& ball) {
    LocationSounds::PlayAt(*this, TakerType::BOWLING_BALLS_HOLDER);
    Tween::KillAll(ball.transform);
    ball.transform->SetPosition(positionStart->Position());
    Tween::Move(ball.transform, positionToDropSimulation->Position(), rollOut)
        .Then(this, [this, ball = Ref(&ball)] { ballMashineTaker->SetActivity(*ball); });
}

} // namespace Location::SportClub
