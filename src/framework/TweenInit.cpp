#include "framework/TweenInit.h"

#include "engine/tween/Tween.h"
#include "framework/AwakeStatic.h"
#include "framework/services/PauseManager.h"

namespace KOZ::Initialize {

using Engine::Tween;

static std::vector<Tween> pausedTweens;

void TweenInit::InitDefault() {
    AwakeStatic::Done();
    PauseManager::OnPause.Add(&TweenInit::OnPause);
}

void TweenInit::OnPause(bool paused) {
    if (!paused) {
        for (const Tween& tween : std::exchange(pausedTweens, {})) tween.Play();
        return;
    }
    std::vector<Tween> before = Tween::AllPaused();
    if (Tween::PauseAll() == 0) return;
    pausedTweens = Tween::AllPaused();
    std::erase_if(pausedTweens, [&](const Tween& tween) {
        return std::find(before.begin(), before.end(), tween) != before.end();
    });
}

} // namespace KOZ::Initialize
