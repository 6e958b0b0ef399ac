#include "clubs/sport_water/water/floats/LifeBuoyStack.h"

#include "engine/tween/Tween.h"

namespace Location::WaterClub {

using Engine::Tween;

COMPONENT(LifeBouyStackActivity, HeldItem)
COMPONENT(LifeBuoyStackController, Component, PlayHint)

constexpr float hopHeight = 0.1f, swell = 0.2f;
constexpr float hopTime = 0.2f, betweenHops = 0.1f; // s

void LifeBouyStackActivity::OnCreated() {
    HeldItem::OnCreated();
    Arrive();
}

const ItemRules& LifeBouyStackActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Hide, SoundOnce}, {GoHome, Show, ColliderOn}},
                 {{TakerType::WATER_LONG_POOL}, {LeaveAtOnce}, {GoHome}},
                 {{}, {}, {GoHome}}},
        .leavesNoPlace = {GoHome},
        .picked = {Show},
        .arrived = {Hide},
        .pickSound = ActionsTypes::START_DRAG_INFL_BALL};
    return rules;
}

void LifeBuoyStackController::PlayHint() {
    if (!hintPlayed) Start(Hint());
}

Steps LifeBuoyStackController::Hint() {
    hintPlayed = true;
    for (const Ref<Transform>& buoy : lifeBuoysStack) {
        // One that still hops would take its place in the air for its home.
        if (!Tween::Has(buoy)) {
            Tween::Jump(buoy, buoy->Position(), hopHeight, 1, hopTime);
            Tween::Wobble(buoy, {swell, swell, swell}, hopTime);
        }
        co_await Seconds(betweenHops);
    }
    hintPlayed = false;
}

} // namespace Location::WaterClub
