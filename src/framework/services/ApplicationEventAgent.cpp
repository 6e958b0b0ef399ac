#include "framework/services/ApplicationEventAgent.h"

#include "engine/device/Preferences.h"

namespace KOZ {

COMPONENT(ApplicationEventAgent, Component)

void ApplicationEventAgent::OnAppQuit() {
    OnQuit.Invoke();
    Engine::Preferences::Flush();
}

} // namespace KOZ
