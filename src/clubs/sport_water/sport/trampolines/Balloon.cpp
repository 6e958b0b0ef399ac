#include "clubs/sport_water/sport/trampolines/Balloon.h"

#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(BalloonActivity, MovableActivity)
COMPONENT(BalloonController, Component)

constexpr float boundsDelay = 0.2f; // s; by then the club has told its own

void BalloonActivity::OnStarted() {
    MovableActivity::OnStarted();
    Start(TakeOwnBounds());
}

Steps BalloonActivity::TakeOwnBounds() {
    co_await Seconds(boundsDelay);
    SetDragArea({.xMIN = overrideMINx, .xMAX = overrideMAXx, .yMIN = DragArea().yMIN, .yMAX = overrideMAXy});
}

void BalloonActivity::OnDragStart() {
    MovableActivity::OnDragStart();
    if (!isThisObject) return;
    MoveOnPosition(startPosition);
    EnableCollider(false);
}

void BalloonActivity::OnDragEnd() {
    if (!isThisObject) return;
    PostEventEndDrag();
    isThisObject = false;
    BackLayer();
    EnableCollider(true);
    PlayEndDragSound();
}

void BalloonActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::AIR_BALL_START_DRAG);
}

} // namespace Location::SportClub
