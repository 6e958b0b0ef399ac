#pragma once

#include "clubs/sport_water/Carpet.h"
#include "location/life/things/held/HeldItem.h"

namespace Location {

/// A pair of shoes that lives on a mat, and lands anywhere on it when a doll has taken them off. Their `id`
/// chooses how they look on her.
class ShoesVariantActivity : public HeldItem {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    FIELDS(carpetTakerActivity)

protected:
    const ItemRules& Rules() const override;

private:
    Ref<CarpetTaker> carpetTakerActivity;
};

} // namespace Location
