#pragma once

#include "engine/draw/Sorted.h"

namespace Location {

/// Draws its object among the others of its order by how low its foot is, and lets dolls walk round it. On a
/// thing with a SortingGroup it is drawn over that thing's parts of the same order, and under the higher
/// ones.
class GroundOrder : public Component {
public:
    using Needs = Engine::Companions<Engine::SortingGroup>;
    static constexpr bool onlyOne = true;

    /// At once; else it happens at the end of the frame.
    void Update();

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnLateFrame() override { Update(); }

private:
    bool solid = true; ///< as wide as its picture; what can be dragged never is
    float farther = 0; ///< units: it is drawn as if its foot stood so much farther back
    unsigned seen = 0; ///< version of its place
    FIELDS(solid, farther)
};

} // namespace Location
