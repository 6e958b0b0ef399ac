#include "foundation3d/SegmentControl.h"

namespace Location::SportClub {

COMPONENT(SegmentControl, Component)

constexpr float spring = 10, damper = 3;
constexpr float bend = 70; // degrees

void SegmentControl::OnStarted() {
    Engine::Hinge3D& hinge = *Get<Engine::Hinge3D>();
    hinge.spring = spring;
    hinge.damper = damper;
    hinge.target = bend;
    hinge.useSpring = true;
}

} // namespace Location::SportClub
