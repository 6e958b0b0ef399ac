#pragma once

#include "engine/objects/Class.h"
#include "engine/objects/Transform.h"

namespace Engine {

class Scene;

/// What happens to a thing's place when it gets another parent, or is copied below one.
enum class Keep {
    World, ///< it stays where it is in the world
    Local, ///< it keeps its place, turn and scale relative to the parent
    Zero,  ///< it comes to stand on the parent, unturned, with its own scale
};

class Object;
Ref<Object> Copy(const Object& original, Object* parent, Keep keep);
Ref<Object> CopyAt(const Object& original, Vec3 point, Object* parent);

/// A thing in a scene: a name, a place, components, and other objects below it.
class Object final : public Tracked {
public:
    std::string name;
    std::string tag;
    /// Which kind of thing it is for cameras and physics, see `Layers`.
    int layer = 0;
    Transform* transform = nullptr;

    /// A new empty object below `parent`, or at the root of the active scene.
    static Ref<Object> New(std::string name, Object* parent = nullptr);
    template <class T> static Ref<T> New(std::string name, Object* parent = nullptr) {
        return New(std::move(name), parent)->Add<T>();
    }

    // ---- components ----

    /// Adds a component, and first those it needs. It is created and shown inside the call.
    template <class T> Ref<T> Add() { return static_cast<T*>(AddComponent(Class::Of<T>())); }
    Component* AddComponent(const Class& type);
    /// The first that is a T; T may be an interface.
    template <class T> Ref<T> Get() const;
    template <class T> std::vector<Ref<T>> GetAll() const;
    /// Looks here first, then depth first below. Objects that are not active only when `hiddenToo`.
    template <class T> Ref<T> GetBelow(bool hiddenToo = false) const;
    template <class T> std::vector<Ref<T>> GetAllBelow(bool hiddenToo = false) const;
    /// Looks here first, then upwards.
    template <class T> Ref<T> GetAbove(bool hiddenToo = false) const;
    /// All components, in the order in which they were added; the transform is the first.
    const std::vector<Component*>& Components() const { return components; }

    // ---- place in the scene ----

    Maybe<Object> Parent() const { return parent; }
    /// None: to the root of its scene. An object can't go below itself.
    void SetParent(Object* to, Keep keep = Keep::World);
    /// Walk a copy when children may come or go meanwhile.
    const std::vector<Object*>& Children() const { return children; }
    int SiblingIndex() const;
    /// Lower ones are drawn first. Held within the range.
    void SetSiblingIndex(int index);
    /// Place among all objects, from the top of the first scene down. Numbered anew after each change.
    int Sequence() const;
    /// Another number after each change of who stands where in the hierarchy.
    static unsigned Arrangement() { return arrangement; }
    /// Inactive ones included, at any depth; the last of that name. None when there is none.
    Ref<Object> FindBelow(std::string_view name) const;
    /// A path of names such as "Panel/Title"; ".." leads up.
    Ref<Object> Find(std::string_view path) const;
    bool IsBelow(const Object& other) const;
    /// None for templates and for what has been destroyed.
    Maybe<Scene> GetScene() const { return scene; }
    /// "Room/Shelf/Cup"
    std::string Path() const;
    std::string Describe() const override { return Path(); }

    // ---- switches ----

    /// Its own switch.
    bool IsActive() const { return active; }
    void SetActive(bool on);
    /// Active with all parents, in a scene.
    bool IsShown() const { return shown; }
    /// When that began, as `Time::Seen` tells it.
    double ShownAt() const { return shownAt; }
    /// Sets the layer of this and all below.
    void SetLayer(int to);
    /// Moves it, with all below, out of its scene to where no scene change reaches.
    void KeepAcrossScenes();

    /// Calls `visit` for this and each object below, parents first.
    template <class F> void Each(F&& visit) {
        visit(*this);
        for (Object* child : std::vector<Object*>(children)) child->Each(visit);
    }

private:
    friend class World;
    friend class Scene;
    friend class Component;
    friend class Builder;
    friend class Copier;
    friend class Template;
    friend void DestroyNow(Object*);
    friend void DestroyNow(Component*);
    friend Ref<Object> Copy(const Object&, Object*, Keep);
    friend Ref<Object> CopyAt(const Object&, Vec3, Object*);

    Object() = default;
    ~Object() override = default;

    static Object* Make(std::string name);
    Component* MakeComponent(const Class& type);
    void Attach(Object* to, Scene* in);
    void Detach();
    std::vector<Object*>& Siblings();
    /// Brings `shown` of this and all below in line with the switches, and tells the components.
    void Refresh();
    static void Refresh(const std::vector<Object*>& roots);
    /// Frees an object that was never in a scene, with all below.
    static void Discard(Object& object);
    static void Wake(Component& component);
    static void Sleep(Component& component);
    void SetScene(Scene* to);
    static Object* CopyWithoutScene(const Object& original);
    static Ref<Object> Place(Object* copy, Object* below, const std::function<void()>& place);
    template <class Find> static bool EachBelow(const Object& from, bool hiddenToo, Find&& find);

    Object* parent = nullptr;
    Scene* scene = nullptr;
    std::vector<Object*> children;
    std::vector<Component*> components;
    mutable int sequence = 0;
    static inline unsigned arrangement = 1;
    bool active = true;
    bool shown = false;
    double shownAt = 0;
};

// ---- the end of things ----

/// Removes an object with all below, or one component: at the end of this frame, or after `seconds` of game
/// time. Until then it works as before; from the removal on, every Ref to it reads "none".
void Destroy(Object* object, float seconds = 0);
void Destroy(Component* component, float seconds = 0);
/// Removes it inside the call.
void DestroyNow(Object* object);
void DestroyNow(Component* component);
template <class T> void Destroy(const Ref<T>& thing, float seconds = 0) { Destroy(thing.Get(), seconds); }
template <class T> void DestroyNow(const Ref<T>& thing) { DestroyNow(thing.Get()); }
/// The last first; what is added meanwhile stays.
void DestroyChildren(Object& of);

// ---- copies ----

/// A copy of a template or of a live object, with all below; references inside it lead to the copy's own
/// parts. It is created and shown inside the call, and started in its first frame.
Ref<Object> Copy(const Object& original, Object* parent = nullptr, Keep keep = Keep::Local);
/// Unturned, at a point of the world.
Ref<Object> CopyAt(const Object& original, Vec3 point, Object* parent = nullptr);
/// Copies the object of a component and gives the copy's same component.
template <std::derived_from<Component> T>
Ref<T> Copy(const T& original, Object* parent = nullptr, Keep keep = Keep::Local);
template <std::derived_from<Component> T>
Ref<T> CopyAt(const T& original, Vec3 point, Object* parent = nullptr);

// ---- implementation ----

template <class T> Ref<T> Object::Get() const {
    for (Component* component : components)
        if (T* found = dynamic_cast<T*>(component)) return found;
    return nullptr;
}

template <class T> std::vector<Ref<T>> Object::GetAll() const {
    std::vector<Ref<T>> all;
    for (Component* component : components)
        if (T* found = dynamic_cast<T*>(component)) all.push_back(found);
    return all;
}

template <class Find> bool Object::EachBelow(const Object& from, bool hiddenToo, Find&& find) {
    if (!hiddenToo && !from.active) return false;
    if (find(from)) return true;
    for (Object* child : from.children)
        if (EachBelow(*child, hiddenToo, find)) return true;
    return false;
}

template <class T> Ref<T> Object::GetBelow(bool hiddenToo) const {
    Ref<T> found;
    EachBelow(*this, hiddenToo, [&](const Object& object) { return bool(found = object.Get<T>()); });
    return found;
}

template <class T> std::vector<Ref<T>> Object::GetAllBelow(bool hiddenToo) const {
    std::vector<Ref<T>> all;
    EachBelow(*this, hiddenToo, [&](const Object& object) {
        for (Component* component : object.components)
            if (T* found = dynamic_cast<T*>(component)) all.push_back(found);
        return false;
    });
    return all;
}

template <class T> Ref<T> Object::GetAbove(bool hiddenToo) const {
    for (const Object* object = this; object; object = object->parent)
        if (hiddenToo || object->active)
            if (Ref<T> found = object->Get<T>()) return found;
    return nullptr;
}

template <class T> Ref<T> Component::Get() const { return object->Get<T>(); }
template <class T> Ref<T> Component::GetBelow(bool hiddenToo) const { return object->GetBelow<T>(hiddenToo); }
template <class T> Ref<T> Component::GetAbove(bool hiddenToo) const { return object->GetAbove<T>(hiddenToo); }

namespace Detail {
/// The component of the copy that stands where `original` stands among its object's components.
inline Component* Counterpart(const Component& original, const Object& copy) {
    const auto& all = original.object->Components();
    size_t index = size_t(std::find(all.begin(), all.end(), &original) - all.begin());
    return index < copy.Components().size() ? copy.Components()[index] : nullptr;
}
} // namespace Detail

template <std::derived_from<Component> T> Ref<T> Copy(const T& original, Object* parent, Keep keep) {
    Ref<Object> copy = Copy(*original.object, parent, keep);
    return copy ? dynamic_cast<T*>(Detail::Counterpart(original, *copy)) : nullptr;
}

template <std::derived_from<Component> T> Ref<T> CopyAt(const T& original, Vec3 point, Object* parent) {
    Ref<Object> copy = CopyAt(*original.object, point, parent);
    return copy ? dynamic_cast<T*>(Detail::Counterpart(original, *copy)) : nullptr;
}

} // namespace Engine
