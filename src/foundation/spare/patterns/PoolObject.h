#pragma once

#include "engine/Engine.h"

namespace Additions::Pool {

/// What a `GenericPool` keeps: a template, or a copy that knows its template.
class IPoolObject {
public:
    virtual ~IPoolObject() = default;
    /// How many copies are made in advance, unless the caller says.
    virtual int PreloadCount() const = 0;
    /// The template that it is a copy of.
    virtual Ref<IPoolObject> Origin() const = 0;
    /// A new idle copy of it.
    virtual Ref<IPoolObject> LoadObject(Ref<IPoolObject> origin) = 0;
    virtual void OnPop() = 0;  ///< it is handed out
    virtual void OnPush() = 0; ///< it has come back
};

/// Base of pooled things of a scene. Its object is switched off while it is idle.
class ComponentPoolObject : public Component, public IPoolObject {
public:
    int PreloadCount() const override { return preloadCount; }
    Ref<IPoolObject> Origin() const override { return origin; }
    Ref<IPoolObject> LoadObject(Ref<IPoolObject> origin) override;
    /// Goes back into its pool.
    virtual void Push() = 0;
    void OnPop() override { object->SetActive(true); }
    void OnPush() override { object->SetActive(false); }

    FIELDS(preloadCount)

private:
    int preloadCount = 10;
    Ref<IPoolObject> origin;
};

/// Sends a pooled thing back some time after it was shown.
class PushOverLifetimeComponent : public Component {
public:
    FIELDS(obj, lifeTime)

protected:
    void OnShown() override;
    void OnHidden() override { StopSteps(); }

private:
    Ref<ComponentPoolObject> obj; ///< none: the one on its own object
    float lifeTime = 0;           ///< s of game time
};

} // namespace Additions::Pool
