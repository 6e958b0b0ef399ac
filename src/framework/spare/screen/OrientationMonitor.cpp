#include "framework/spare/screen/OrientationMonitor.h"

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
    if (!Screen::allowed.Upright() || !Screen::allowed.Sideways()) return;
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
