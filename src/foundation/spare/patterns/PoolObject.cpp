#include "foundation/spare/patterns/PoolObject.h"

#include "foundation/time/CoroutineExtensions.h"

namespace Additions::Pool {

using Game::Scripts::Extensions::CoroutineExtensions;

Ref<IPoolObject> ComponentPoolObject::LoadObject(Ref<IPoolObject> from) {
    const Ref<ComponentPoolObject> copy = Copy(*this);
    copy->origin = from;
    copy->object->SetActive(false);
    return copy.Get();
}

void PushOverLifetimeComponent::OnShown() {
    if (!obj) obj = Get<ComponentPoolObject>();
    if (!obj)
        return Log::Error(
            Text("PushOverLifetimeComponent: ", object->Path(), " carries no pooled component"));
    CoroutineExtensions::DelayedCall(*this, lifeTime, {obj.Get(), &ComponentPoolObject::Push});
}

COMPONENT(ComponentPoolObject, Component, Push)
COMPONENT(PushOverLifetimeComponent, Component)

} // namespace Additions::Pool
