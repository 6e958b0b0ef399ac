/*
 * Creates targets and takes them through their life. The factory copies a template, Initialize
 * places it, and OnHit or a level's own call leads to Destroy. That shrinks the target, removes
 * its object and raises onDestroyed, by which levels count.
 */
#include "minigames/water/gun/Target.h"

#include "engine/tween/Tween.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::WaterClub::WaterGun::Scripts {

COMPONENT(Target, Component)
COMPONENT(TargetSpawnInfo, Component)
COMPONENT(TargetsFactory, Component)

constexpr float shrinkTime = 1; // s

void Target::Initialize(int sortingOrder, Vec3 position, Ref<IHittableDestroyHandler> handler) {
    sortingGroup->SetOrder(sortingOrder);
    transform->SetPosition(position);
    transform->SetScale(1);
    hittableDestroyHandler = std::move(handler);
}

void Target::OnHit() {
    // Water hits again in each physics step; only the first hit gets past this line and scores.
    if (!std::exchange(isCanHit, false)) return;
    hittableDestroyHandler->Handle(transform->Position(), targetType);
    onHit.Raise();
    Destroy();
}

void Target::Destroy() {
    // A target may be hit while it already shrinks away. Without this, onDestroyed would be raised
    // twice and the level would count it twice.
    if (std::exchange(isDestroying, true)) return;
    Engine::Tween::ScaleY(transform, 0, shrinkTime).Then(this, [this] {
        Engine::Destroy(object);
        onDestroyed.Raise();
    });
}

Ref<Target> TargetsFactory::CreateTarget(TargetType targetType) const {
    // The templates are shuffled, so the first that matches is a random one of its kind.
    for (const Ref<Target>& prefab : EnumerableExtensions::Randomize(targetPrefabs))
        if (prefab->targetType == targetType) return Engine::Copy(*prefab);
    throw std::logic_error(Text("no template for targets of the kind ", Engine::EnumName(targetType)));
}

} // namespace Game::WaterClub::WaterGun::Scripts
