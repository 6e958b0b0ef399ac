#pragma once

#include "location/core/MovableActivity.h"

namespace Location::WaterClub {

/// The root of a balloon, with its skin and its string below it.
class MainBaloonController : public Component {
public:
    /// Both can be dragged through this club.
    void Initialize(const LocationController& limitter);

private:
    Ref<MovableActivity> baloonActivity, ropeActivity;
    FIELDS(baloonActivity, ropeActivity)
};

/// Hangs up a new limp balloon for each full one that is taken away.
class BaloonsCreator : public Component {
public:
    Ref<LocationController> locationPositionsLimitter; ///< set when the club starts

    /// Any of its templates.
    void CreateBaloon(Vec3 position);

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    std::vector<Ref<Object>> baloonTemplates;
    FIELDS(baloonTemplates)

    Connections links;
};

} // namespace Location::WaterClub
