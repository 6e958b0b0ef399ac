#include "clubs/dance_draw/draw/taxi/FuelPump.h"

#include "clubs/dance_draw/draw/taxi/Taxi.h"
#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

using Engine::Tween;

COMPONENT(PatrolIndicator, Component, FillUp, FillDown)
COMPONENT(PatrolPistolControler, Component)
COMPONENT(PatrolPistolActivity, MovableActivity)

constexpr float fullAngle = -85,
                emptyAngle = 85;   // of the needle; less than half a turn, so it swings over the top
constexpr float swingBackTime = 2; // s

// ---- the gauge ----

void PatrolIndicator::FillUp() {
    particleEffect->Play();
    ResetIndicator();
}

void PatrolIndicator::ResetIndicator() {
    Stop(fill);
    TurnNeedle(fullAngle, swingBackTime);
    for (const auto& segment : Segments()) segment->color = fullColor;
}

void PatrolIndicator::FillDown(float time) {
    particleEffect->Stop();
    Start(fill, FillDownIndicator(time));
}

Steps PatrolIndicator::FillDownIndicator(float time) {
    const auto segments = Segments();
    const float step = time / float(segments.size() + 1); // one passes before the first begins to drain
    TurnNeedle(emptyAngle, time);
    co_await Seconds(step);
    for (const auto& segment : segments) {
        segment->color = middleColor;
        co_await Seconds(step);
        segment->color = emptyColor;
    }
}

void PatrolIndicator::TurnNeedle(float angle, float seconds) {
    Tween::KillAll(arrow);
    Tween::Turn(arrow, {0, 0, angle}, seconds);
}

// ---- the nozzle ----

static bool IsTank(const ActivityTaker* place) { return place && place->takerType == TakerType::TAXI_TANK; }

void PatrolPistolActivity::Initialize() {
    MovableActivity::Initialize();
    SetDragArea({.xMIN = overrideMINx, .xMAX = overrideMAXx, .yMIN = overrideMINy, .yMAX = overrideMAXy});
}

void PatrolPistolActivity::OnDragStart() {
    MovableActivity::OnDragStart();
    if (!isThisObject) return;
    EnableCollider(false);
    controler->Rotate(false);
}

void PatrolPistolActivity::OnDragEnd() {
    if (!isThisObject) return;
    controler->Rotate(true);
    MovableActivity::OnDragEnd();
    EnableCollider(true);
}

void PatrolPistolActivity::BackOnStart() {
    MovableActivity::BackOnStart();
    controler->Rotate(true);
    LocationSounds::PlayActionSound(ActionsTypes::PISTOL_PUT_ON);
}

void PatrolPistolActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!IsTank(place)) return;
    controler->Rotate(false);
    if (const auto tank = place->Get<TaxiTankerController>()) indicator->FillDown(tank->Time());
}

void PatrolPistolActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (!IsTank(place)) return;
    indicator->FillUp();
    controler->Rotate(true);
}

} // namespace Location::DrawClub
