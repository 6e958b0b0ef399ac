#pragma once

#include "engine/Engine.h"

namespace Location {

/// For a game on a club's floor that the child has to watch. While it is enabled, free dolls go off it,
/// choose no way over it and take no place by themselves, and no hint leads elsewhere.
class ClearFloor : public Component {
public:
    static bool IsAnyOn() { return !all.empty(); }
    /// Some part of it lies between these two.
    static bool IsBetween(float x, float otherX);

protected:
    void OnShown() override { all.push_back(this); }
    void OnHidden() override { std::erase(all, this); }
    void OnFrame() override;

private:
    static inline std::vector<const ClearFloor*> all;
    float width = 0; ///< units
    FIELDS(width)
};

} // namespace Location
