#include "foundation/spare/widgets/endless/TouchActivity.h"

#include "engine/input/Fingers.h"

namespace FirstFinger = Engine::FirstFinger;

namespace Additions::Utils {

TouchActivity::TouchActivity(float timeForNonActivity, Runner& coroutineRunner)
    : coroutineRunner(coroutineRunner), timeForNonActivity(timeForNonActivity) {
    Start();
}

void TouchActivity::Start() {
    Stop();
    coroutine = coroutineRunner.RunCoroutine(Watch());
}

void TouchActivity::RegisterActivity() {
    Reset();
    OnActivityRegistered.Raise();
}

void TouchActivity::Reset() {
    time = 0;
    useNonActivity = true;
}

Steps TouchActivity::Watch() {
    for (;;) {
        co_await Engine::PhysicsStep();
        if (FirstFinger::IsHeld() || FirstFinger::IsReleased()) RegisterActivity();
        if (!useNonActivity) continue;
        time += Time::stepLength;
        if (time < timeForNonActivity) continue;
        time = 0;
        OnNonActivity.Raise();
    }
}

} // namespace Additions::Utils
