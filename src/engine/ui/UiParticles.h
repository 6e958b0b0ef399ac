#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Rectangle.h"

namespace Engine {

/// Particles on a canvas, among its other elements. Give the object a scale of 100: then pictures have their
/// drawn size, and speeds count in hundreds of the UI's units. Groups and clip areas don't affect them.
class UiParticles : public Particles {
public:
    using Needs = Companions<Rectangle>;

    bool IsOverlay() const override;
    bool IsDrawnBy(const Camera& camera) const override;
};

} // namespace Engine
