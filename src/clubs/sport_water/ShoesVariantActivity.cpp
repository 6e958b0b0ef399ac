#include "clubs/sport_water/ShoesVariantActivity.h"

#include "location/core/doll/IsDoll.h"

namespace Location {

using enum ItemStep;
using enum TakerType;

COMPONENT(ShoesVariantActivity, HeldItem)

// clang-format off
static const ItemRules shoes = {
    .rows = {
        {{CARPET},    {Lie},                     {ForgetPlace}},
        {{PERSONAGE}, {Hang, ColliderOff, Hide}, {ColliderOn, Show}}}};
// clang-format on

constexpr int draws = 10; // for a point on which nobody covers another pair

const ItemRules& ShoesVariantActivity::Rules() const { return shoes; }

void ShoesVariantActivity::OnStarted() {
    HeldItem::OnStarted();
    lying = transform->LocalPosition();
}

void ShoesVariantActivity::OnDragStart() {
    HeldItem::OnDragStart();
    if (isThisObject) transform->SetScale(1);
}

void ShoesVariantActivity::OnDragEnd() {
    if (isThisObject) transform->SetScale(1);
    HeldItem::OnDragEnd();
}

void ShoesVariantActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (place == carpetTakerActivity.Get()) MoveOnLocalPosition(lying = ClearPoint());
}

/// To the nearest other pair.
float ShoesVariantActivity::Clearance(Vec3 point) const {
    float least = std::numeric_limits<float>::max();
    for (const auto& held : carpetTakerActivity->HeldActivities())
        if (const auto pair = held->Get<ShoesVariantActivity>(); pair && pair.Get() != this)
            least = std::min(least, Distance(point, pair->lying));
    return least;
}

Vec3 ShoesVariantActivity::ClearPoint() const {
    std::vector<Vec3> points(draws);
    for (Vec3& point : points) point = carpetTakerActivity->carpetController->RandomPointInBounds();
    return *std::ranges::max_element(points, {}, [this](Vec3 point) { return Clearance(point); });
}

void ShoesVariantActivity::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    if (IsDoll(place)) carpetTakerActivity->SetActivity(*this);
}

} // namespace Location
