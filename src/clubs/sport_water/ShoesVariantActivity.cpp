#include "clubs/sport_water/ShoesVariantActivity.h"

#include "location/core/doll/IsDoll.h"

namespace Location {

using enum ItemStep;
using enum TakerType;

COMPONENT(ShoesVariantActivity, HeldItem)

// clang-format off
static const ItemRules shoes = {
    .rows = {
        {{CARPET},    {Lie, Stand},                     {ForgetPlace}},
        {{PERSONAGE}, {Hang, Stand, ColliderOff, Hide}, {ColliderOn, Show}}}};
// clang-format on

const ItemRules& ShoesVariantActivity::Rules() const { return shoes; }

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
    if (place == carpetTakerActivity.Get())
        MoveOnLocalPosition(carpetTakerActivity->carpetController->RandomPointInBounds());
}

void ShoesVariantActivity::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    if (IsDoll(place)) carpetTakerActivity->SetActivity(*this);
}

} // namespace Location
