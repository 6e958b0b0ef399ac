#include "framework/services/PauseManager.h"

#include "framework/AwakeStatic.h"
#include "framework/audio/AudioController.h"
#include "framework/debug/KOZDebug.h"
#include "framework/platform/AdsInterop.h"
#include "framework/services/ApplicationEventAgent.h"
#include "framework/services/CoroutineHandler.h"

namespace KOZ {

static bool pauseState = false;
static bool allowAppPause = true; ///< false while the player holds the game
static Running timeGuard;

/// Whoever changes the speed of time meanwhile, it stands still.
static Steps UpdateTimeScale() {
    while (pauseState) {
        Time::SetScale(0);
        co_await Engine::PhysicsStep();
    }
}

static void ApplyPauseState(bool pause) {
    if (std::exchange(pauseState, pause) == pause) return;
    Time::SetScale(pause ? 0 : 1);
    AudioController::Pause(pause);
    if (pause && !timeGuard) timeGuard = CoroutineHandler::Start(UpdateTimeScale());
    PauseManager::OnPause.Invoke(pause);
}

static void OnApplicationPause(bool pause) {
    if (!allowAppPause || AdsInterop::IsFullscreenAdVisible()) return;
    Debug::Log(KOZDebug::SceneLoader,
               Text("App pause changed to ", pause ? "True" : "False", " by the application's event"));
    ApplyPauseState(pause);
}

void PauseManager::StaticAwake() {
    pauseState = false;
    allowAppPause = true;
    ApplicationEventAgent::CheckAgent(); // others may listen to it all the same
    AwakeStatic::Done();
    ApplicationEventAgent::OnPause.Add(&OnApplicationPause);
}

void PauseManager::SetPause(bool pause) {
    if (allowAppPause == pause) {
        allowAppPause = !pause;
        Debug::Log(KOZDebug::SceneLoader, pause ? "App pause locked" : "App pause unlocked");
    }
    ApplyPauseState(pause);
}

bool PauseManager::IsPaused() { return pauseState; }

} // namespace KOZ
