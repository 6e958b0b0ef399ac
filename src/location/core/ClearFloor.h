#pragma once

#include "engine/Engine.h"

namespace Location {

/// For a game on a club's floor that the child has to watch. While it is enabled, free dolls go off it and
/// take no place by themselves, and no hint leads elsewhere.
class ClearFloor : public Component {
public:
    static bool IsAnyOn() { return count > 0; }

protected:
    void OnShown() override { ++count; }
    void OnHidden() override { --count; }
    void OnFrame() override;

private:
    static inline int count = 0;
    float width = 0; ///< units
    FIELDS(width)
};

} // namespace Location
