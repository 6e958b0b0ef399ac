#pragma once

#include "engine/skeleton/WorldSkeleton.h"

namespace Game::DrawClub::NumbersPainting {

/// Plays a skeleton's moves and hands their ends and events to those who asked, by name. A second handler
/// for a name takes the place of the first.
class AnimationController : public Component {
public:
    /// `onComplete` is called once.
    void SetAnimation(const std::string& name, bool loop, Callback<> onComplete = {});
    void AddAnimation(const std::string& name, bool loop, float delay, Callback<> onComplete = {});
    void AddEventToHandler(const std::string& name, Callback<> handler) {
        m_Events[name] = std::move(handler);
    }
    void AddEventToOneUsageHandler(const std::string& name, Callback<> handler) {
        m_OneUsageEvents[name] = std::move(handler);
    }

    void SetTimeScale(float scale) { m_SkeletonAnimation->GetAnimations().timeScale = scale; }
    void SetSkin(std::string_view name) { m_SkeletonAnimation->SetSkin(name); }
    void SetSortLayer(int order) { m_SkeletonAnimation->SetOrder(order); }
    void SetSortingLayer(const std::string& name) { m_SkeletonAnimation->SetLayer(name); }

    const Ref<Engine::WorldSkeleton>& SkeletonAnimation() const { return m_SkeletonAnimation; }
    std::string AnimationName() const { return m_SkeletonAnimation->Playing(); }
    /// Of what plays now; 0 when nothing does.
    float AnimationDuration() const;

    void OnStarted() override;

private:
    std::map<std::string, Callback<>> m_Callbacks, m_Events, m_OneUsageEvents;

    Ref<Engine::WorldSkeleton> m_SkeletonAnimation;
    FIELDS(m_SkeletonAnimation)
};

} // namespace Game::DrawClub::NumbersPainting
