#pragma once

#include "engine/draw/Particles.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "engine/tween/Tween.h"
#include "metagame/finger_hints/FingerAnimations.h"

namespace KOZ_Tutorials {

/// The hand that shows a child what to do; `FingerManager` lends it. Its place is the point that it touches.
/// It is a thing of the world: at scale 0.5 it is a fifth as high as a club's view. While a panel asks
/// something to which there is more than one answer, it is not drawn.
class Finger : public Component {
public:
    Ref<Engine::WorldSkeleton> skeleton;
    Ref<Engine::Particles> fingerParticle;
    Ref<Engine::SortingGroup> sortingGroup;

    void Show() { object->SetActive(true); }
    void Hide() { object->SetActive(false); }

    /// The hand freezes.
    void Pause() { SetTimeScale(0); }
    void Resume();
    void SetTimeScale(float scale) { skeleton->GetAnimations().timeScale = scale; }
    void ParticlePlay() { fingerParticle->Play(); }
    void ParticleStop();

    /// Plays `first`, then `second` unless that is `None` or empty. `loop` is about the last of them.
    void SetAnimation(FingerAnimations first, FingerAnimations second, bool loop);
    void SetAnimation(std::string_view first, std::string_view second, bool loop);

    void SetScale(float all) { SetScale({all, all, all}); }
    void SetScale(Vec3 scale) { transform->SetScale(scale * fit); }
    /// So many times the size that its owner gives it, for a view that comes closer.
    void Fit(float times);
    /// In the world.
    void SetEulerAngle(Vec3 degrees) { transform->SetAngles(degrees); }
    /// It stays where it is. None: to the root of the scene.
    void SetParent(const Ref<Transform>& parent) { object->SetParent(parent ? parent->object : nullptr); }
    Engine::Tween MoveTo(Vec3 target, float moveTime, Engine::Ease moveEase, Callback<> arrived = {});

    void SetSortingOrder(int order) { sortingGroup->SetOrder(order); }
    void SetSortingLayer(const std::string& name) { sortingGroup->SetLayer(name); }
    void SetSortingLayer(int id) { sortingGroup->SetLayerId(id); }
    /// Which cameras see it, sparkles included.
    void SetFingerLayer(int layer) { object->SetLayer(layer); }

    /// Nobody has borrowed it.
    bool IsAvaliable() const { return avaliable; }
    void Occupy() { avaliable = false; }
    /// Hides it and gives it back to the pool.
    void Release();

    void OnLateFrame() override;

    FIELDS(skeleton, fingerParticle, sortingGroup)

private:
    bool avaliable = true;
    float fit = 1;
};

} // namespace KOZ_Tutorials
