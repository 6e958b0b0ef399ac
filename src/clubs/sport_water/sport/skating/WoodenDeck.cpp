#include "clubs/sport_water/sport/skating/WoodenDeck.h"

#include "location/core/doll/PersonageAnimationController.h"

namespace Location::SportClub {

COMPONENT(WoodenSportInventarActivity, HeldItem)
COMPONENT(WoodenDeckPlaceController, AGamePlace)
COMPONENT(ScateWoodController, Component, EnableScateWood)

constexpr float rideTime = 6, wishedRideTime = 13; // s
static const std::vector<int> tricks{2, 3, 4};     // in a board's row of movements

const ItemRules& WoodenSportInventarActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Centre, Hide}, {GoHome, ColliderOn, Show}},
                 {{}, {Hang}, {GoHome}}},
        .leavesNoPlace = {GoHome}};
    return rules;
}

void WoodenDeckPlaceController::StartGame() {
    const auto doll = GetPlayer(nullptr, true);
    if (!doll) return;
    RunGame(PlayGame());
    const ActivityType board = ItemOf(*doll)->activityType; // it may be another one than she began with
    rider = doll;
    rolling.PlayAlways(board, Get<DistanceSoundVolumeController>());
    doll->animationController->PropsCycleAnimationByIndexes(board, tricks);
}

Steps WoodenDeckPlaceController::PlayGame() {
    if (ConnectWishes(wishedRideTime)) co_return;
    co_await Seconds(rideTime);
    FinalActions();
}

void WoodenDeckPlaceController::OnLateFrame() {
    if (rider)
        ShiftTouchArea(
            rider->transform->ToLocal(rider->object->Find("Body/Middle")->transform->Position()).x);
}

void WoodenDeckPlaceController::ShiftTouchArea(float x) {
    const auto area = rider->Get<Engine::Collider>();
    area->SetOffset({x, area->Offset().y});
}

void WoodenDeckPlaceController::PersonageTaker_onBreakActivity(ActivityType kind,
                                                               PersonageController& player) {
    if (rider == &player && std::ranges::count(rules.items, kind)) ResetGame();
    AGamePlace::PersonageTaker_onBreakActivity(kind, player);
}

void WoodenDeckPlaceController::ResetGame() {
    rolling.Stop();
    if (rider) ShiftTouchArea(0);
    rider = nullptr;
}

} // namespace Location::SportClub
