#pragma once

namespace Location::WaterClub {

/// Stands beside a place, and knows the dry ground round it on which a doll is put who leaves or is refused.
class APushedObjectController : public Component {
public:
    /// Of two that are equally near the earlier one; the world's origin when there is none.
    Vec3 GetNearestColliderPoint(const Transform& position) const;
    /// Puts it there at once. May be none.
    void PushOut(Ref<Object> pushedObject) const;

    FIELDS(posesExtremePosition)

private:
    std::vector<Ref<Transform>> posesExtremePosition;
};

} // namespace Location::WaterClub
