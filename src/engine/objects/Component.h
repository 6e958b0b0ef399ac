#pragma once

#include "engine/data/Fields.h"
#include "engine/events/Callback.h"
#include "engine/steps/Machine.h"

namespace Engine {

class Class;
class Object;
class Scene;
class Transform;
struct Contact;

/// A part of an object: what it looks like, what it does. The engine calls its moments; overrides call the
/// base's.
///
/// An object's components are created and shown in the call that makes or activates it, and started in its
/// first frame. "Shown" means: enabled, and active with all parents.
class Component : public Tracked {
public:
    Object* object = nullptr;
    Transform* transform = nullptr;

    // ---- moments, in this order ----

    virtual void OnCreated() {} ///< once, as soon as the object is active; all fields are filled
    virtual void OnShown() {}   ///< each time it gets enabled and active
    virtual void OnStarted() {} ///< once, before its first frame; all others of its scene have been created
    virtual void OnPhysicsStep() {} ///< before each physics step, 50 times a second of game time
    virtual void OnFrame() {}       ///< once a frame
    virtual void OnLateFrame() {}   ///< once a frame, after tweens and step machines
    virtual void OnHidden() {}      ///< each time it gets disabled or inactive, and before its end
    virtual void OnDestroyed() {}   ///< once, if it was ever created

    virtual void OnContactEnter(const Contact&) {}
    virtual void OnContactStay(const Contact&) {}
    virtual void OnContactExit(const Contact&) {}
    virtual void OnPointerPressed() {}  ///< a finger came down on a collider of this object
    virtual void OnPointerReleased() {} ///< and was lifted, wherever it is now

    virtual void OnAppPaused(bool paused) {}
    virtual void OnAppFocused(bool focused) {}
    virtual void OnAppQuit() {} ///< every object still lives

    // ---- switches ----

    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool on);
    /// Enabled, and active with all parents.
    bool IsShown() const { return shown; }
    /// Its first frame has come: OnStarted has been called.
    bool HasStarted() const { return started; }

    // ---- finding others; see Object for more ----

    template <class T> Ref<T> Get() const;
    template <class T> Ref<T> GetBelow(bool hiddenToo = false) const;
    template <class T> Ref<T> GetAbove(bool hiddenToo = false) const;

    // ---- step machines; they end with this component and when its object gets inactive ----

    Running Start(Steps steps) {
        Running handle;
        Machines::Start(handle, *this, std::move(steps));
        return handle;
    }
    /// The handle stands in `field` before the first step runs; what still ran in it ends.
    void Start(Running& field, Steps steps) { Machines::Start(field, *this, std::move(steps)); }
    void StopSteps() { Machines::StopOf(*this); }

    // ---- calls later, in game time; also while disabled or inactive ----

    /// Once, after `seconds`. Several may wait.
    void CallAfter(float seconds, Callback<> call);
    template <class T> void CallAfter(float seconds, void (T::*operation)()) {
        CallAfter(seconds, Callback<>(static_cast<T*>(this), operation));
    }
    /// An operation that scene files may name.
    void CallAfter(float seconds, std::string_view operation);
    /// First after `first` seconds, then every `every` seconds.
    void CallEvery(float first, float every, Callback<> call);
    template <class T> void CallEvery(float first, float every, void (T::*operation)()) {
        CallEvery(first, every, Callback<>(static_cast<T*>(this), operation));
    }
    void CancelCalls();

    const Class& GetClass() const { return *type; }
    std::string Describe() const override;

protected:
    /// As soon as it stands on its object, also in a template; nothing is filled yet.
    virtual void OnAdded() {}
    /// After a text or a copy has filled the fields.
    virtual void OnFieldsSet() {}

private:
    friend class Object;
    friend class World;
    friend class Machines;
    friend class Class;
    friend class Copier;
    friend void DestroyNow(Component*);
    friend class Builder;

    const Class* type = nullptr;
    unsigned listed = 0; ///< moments for which it stands in the frame loop's lists
    bool enabled = true;
    bool created = false;
    bool shown = false;
    bool started = false;
    bool waitsForStart = false;
    bool hasMachines = false;
    bool hasCalls = false;
};

} // namespace Engine
