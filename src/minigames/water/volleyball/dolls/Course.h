#pragma once

namespace Game::WaterClub::Volleyball::Scripts {

/// 1 also for zero.
constexpr float SignOf(float value) { return value < 0 ? -1 : 1; }

/// A run to a point on the left or right.
class Course {
public:
    Course(const Transform& runner, const Transform& target)
        : runner(&runner), target(&target), side(SignOf(Gap())) {}

    /// 1 when she started on the point's right, else -1.
    float Side() const { return side; }
    /// She is that near, or a long frame has carried her past it.
    bool IsOver(float nearEnough) const { return Gap() * side <= nearEnough; }

private:
    float Gap() const { return runner->Position().x - target->Position().x; }

    Ref<const Transform> runner, target;
    float side;
};

} // namespace Game::WaterClub::Volleyball::Scripts
