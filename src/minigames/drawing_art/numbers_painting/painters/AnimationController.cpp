#include "minigames/drawing_art/numbers_painting/painters/AnimationController.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(AnimationController, Component)

namespace {

void CallAndForget(std::map<std::string, Callback<>>& handlers, const std::string& name) {
    if (const auto found = handlers.extract(name)) found.mapped()();
}

} // namespace

void AnimationController::OnStarted() {
    auto& animations = m_SkeletonAnimation->GetAnimations();
    animations.completed.Add(this,
                             [this](Engine::TrackEntry& entry) { CallAndForget(m_Callbacks, entry.Name()); });
    animations.eventCame.Add(this, [this](Engine::TrackEntry&, const std::string& name) {
        if (m_Events.contains(name)) {
            const auto handler = m_Events.at(name); // it may replace itself
            handler();
        }
        CallAndForget(m_OneUsageEvents, name);
    });
}

void AnimationController::SetAnimation(const std::string& name, bool loop, Callback<> onComplete) {
    m_SkeletonAnimation->Play(name, loop);
    if (onComplete) m_Callbacks[name] = std::move(onComplete);
}

void AnimationController::AddAnimation(const std::string& name, bool loop, float delay,
                                       Callback<> onComplete) {
    m_SkeletonAnimation->GetAnimations().Add(0, name, loop, delay);
    if (onComplete) m_Callbacks[name] = std::move(onComplete);
}

float AnimationController::AnimationDuration() const {
    const auto playing = m_SkeletonAnimation->GetAnimations().Current(0);
    return playing ? playing->Duration() : 0;
}

} // namespace Game::DrawClub::NumbersPainting
