#pragma once

#include "physics3d/Hinge3D.h"

namespace Location::SportClub {

/// Bends a segment: from its start on, the spring of the hinge beside it pulls towards 70 degrees.
class SegmentControl : public Component {
public:
    using Needs = Engine::Companions<Engine::Hinge3D>;

protected:
    void OnStarted() override;
};

} // namespace Location::SportClub
