#include "framework/screen/OrientationMonitor.h"

#include "engine/device/Screen.h"

namespace KOZ {

using Engine::Orientation;
using Engine::Screen;

COMPONENT(OrientationMonitor, Component)

bool OrientationMonitor::CheckLandscapeOrientation() {
    return Screen::orientation == Orientation::LandscapeLeft ||
           Screen::orientation == Orientation::LandscapeRight;
}

void OrientationMonitor::Add(Callback<> changed) {
    const Engine::Rotations& may = Screen::allowed;
    const bool upright = may.portrait || may.portraitUpsideDown;
    const bool sideways = may.landscapeLeft || may.landscapeRight;
    if (!upright || !sideways) return;
    CheckAgent();
    OnOrientationChanged.Add(std::move(changed));
}

void OrientationMonitor::OnCreated() {
    AgentObject::OnCreated();
    landscape = IsLandscape();
}

void OrientationMonitor::OnFrame() {
    if (std::exchange(landscape, IsLandscape()) != landscape) OnOrientationChanged.Invoke();
}

} // namespace KOZ
