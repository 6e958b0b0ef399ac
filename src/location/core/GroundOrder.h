#pragma once

#include "engine/draw/Sorted.h"

namespace Location {

/// Draws its object among the others on the ground by how low its foot is, and lets dolls walk round it. What
/// stands or sits on such a thing is drawn right over it; the thing's own front parts have an order of 2 or
/// more.
class GroundOrder : public Component {
public:
    using Needs = Engine::Companions<Engine::SortingGroup>;
    static constexpr bool onlyOne = true;

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnLateFrame() override;

private:
    bool solid = true; ///< as wide as its picture; what can be dragged never is
    unsigned seen = 0; ///< version of its place
    FIELDS(solid)
};

} // namespace Location
