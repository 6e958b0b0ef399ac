#pragma once

#include "engine/draw/Sorted.h"

namespace Location {

/// Draws its object among the others on the ground by how low its foot is. What stands or sits on such a
/// thing is drawn right over it; the thing's own front parts have an order of 2 or more.
class GroundOrder : public Component {
public:
    using Needs = Engine::Companions<Engine::SortingGroup>;
    static constexpr bool onlyOne = true;

protected:
    void OnShown() override;
    void OnLateFrame() override;

private:
    unsigned seen = 0; ///< version of its place
};

} // namespace Location
