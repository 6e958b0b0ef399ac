#pragma once

#include "location/core/Activity.h"

namespace Location::WaterClub {

/// Drives water balls away from a doll, each to the nearest child of `posHolder`.
class PoolBallsThrower : public Component {
public:
    /// Those that are near her.
    void ThrowBalls(const std::vector<Ref<Activity>>& balls, const Transform& player);
    /// None if there are no points.
    Ref<Transform> GetNearPosition(const Transform& ball) const;
    static void MoveBall(Transform& ball, Vec3 position);
    /// Turns `obj` so that its top points at `target`.
    static void LookAtObject(const Transform& target, Transform& obj);

    FIELDS(posHolder)

protected:
    void OnCreated() override;

private:
    Ref<Transform> posHolder;
    std::vector<Ref<Transform>> positions;
};

} // namespace Location::WaterClub
