#include "clubs/sport_water/water/river/PersonageLongPoolActionController.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location::WaterClub {

COMPONENT(PersonageLongPoolActionController, ALongPoolObject)

namespace {

constexpr int upright = 1, low = 2; // movements with a board
constexpr float farAway = 0.85f;    // of her size
constexpr const char *among = "Default", *over = "OverDefault";

/// Both ends belong to it, and what it does not name stays. Where two overlap, the later has the last word.
struct Stretch {
    int from, to;
    std::optional<int> animation = {};
    const char* layer = nullptr;
    std::optional<int> order = {};
    bool backOrder = false;
};

constexpr Stretch stretches[] = {
    {4, 19, low}, // out of the cave
    {7, 19, {}, among, 0},
    {20, 39, upright, over, 0},
    {40, 51, low, among, 0}, // under the bridge
    {52, 67, {}, over, 1},
    {58, 67, upright, nullptr, 0},
    {68, 90, low}, // through the serpent's coils
    {74, 90, {}, among, 0},
    {105, 166, upright, over, 0},
    {167, 182, low, among, 0}, // under the rainbow
    {183, 185, {}, over, 1},
    {186, 199, upright}, // into the other cave
    {.from = 190, .to = 199, .backOrder = true},
};

} // namespace

void PersonageLongPoolActionController::OnInitialization() {
    targetActivity = personageController->takerComponent->TryToFindActivity();
}

void PersonageLongPoolActionController::OnMoveRestarted() {
    if (targetActivity) Activity::ShowImages(*targetActivity->object, false); // it is seen as her prop
    personageController->ShowShadow(false);
    activityComponent->BackLayer();
    activityComponent->BackSortingOrder();
}

void PersonageLongPoolActionController::OnWayPointChange(int point) {
    const int reached = point + startIndex;
    for (const Stretch& stretch : stretches) {
        if (reached < stretch.from || reached > stretch.to) continue;
        if (stretch.animation) ChangeAnimation(*stretch.animation);
        if (stretch.layer) activityComponent->ChangeLayer(stretch.layer);
        if (stretch.order) activityComponent->ChangeSortingOrder(*stretch.order);
        if (stretch.backOrder) activityComponent->BackSortingOrder();
    }
}

void PersonageLongPoolActionController::ChangeAnimation(int index) {
    if (!targetActivity || targetActivity->activityType == ActivityType::LIFE_BUOY) return;
    personageController->animationController->PropsOneAnimation(targetActivity->activityType, index, true,
                                                                personageController->currentPosition);
}

void PersonageLongPoolActionController::LookFarAway(bool far) {
    if (far == sizeAshore.has_value()) return;
    if (far) sizeAshore = transform->Scale();
    transform->SetScale(far ? *sizeAshore * farAway : *std::exchange(sizeAshore, {}));
}

} // namespace Location::WaterClub
