#pragma once

#include "engine/Engine.h"

namespace Location {

/// A piece of floor, from the front to the back, where dolls only pass: who stopped there would hide
/// something, or be hidden. Its object stands in the middle.
class Passage : public Component {
public:
    static bool IsAt(float x);

protected:
    void OnShown() override { all.push_back(this); }
    void OnHidden() override { std::erase(all, this); }

private:
    static inline std::vector<const Passage*> all;
    float width = 0; ///< units
    FIELDS(width)
};

} // namespace Location
