#pragma once

#include "clubs/sport_water/Carpet.h"
#include "location/life/things/held/HeldItem.h"

namespace Location {

/// A pair of shoes that lives on a mat, and comes back anywhere on it, clear of the others. Their `id`
/// chooses how they look on her.
class ShoesVariantActivity : public HeldItem {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void BackOnStart() override { carpetTakerActivity->SetActivity(*this); }

    FIELDS(carpetTakerActivity)

protected:
    void OnStarted() override;
    const ItemRules& Rules() const override;

private:
    float Clearance(Vec3 point) const;
    Vec3 ClearPoint() const;

    Vec3 lying; ///< where on the mat, or soon
    Ref<CarpetTaker> carpetTakerActivity;
};

} // namespace Location
