#pragma once

#include <concepts>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>

namespace Engine {

/// A type's name as it stands in the code, outer namespaces included: "Game::Sport::Bike".
template <class T> constexpr std::string_view TypeName() {
    std::string_view text = __PRETTY_FUNCTION__;
    text.remove_prefix(text.find("T = ") + 4);
    return text.substr(0, text.rfind(']'));
}

/// Whether a tracked thing still lives. It stays until both the thing and the last Ref to it have gone.
struct Life {
    int refs = 0;
    bool alive = true;
    bool owned = true;

    void Release() {
        if (refs == 0 && !owned) delete this;
    }
};

/// Base of everything that a Ref can point at. Main thread only.
class Tracked {
public:
    Tracked() = default;
    Tracked(const Tracked&) {}
    Tracked& operator=(const Tracked&) { return *this; }
    virtual ~Tracked() {
        if (!life) return;
        life->alive = life->owned = false;
        life->Release();
    }

    Life& GetLife() const {
        if (!life) life = new Life;
        return *life;
    }
    bool IsAlive() const { return !life || life->alive; }
    /// How many Refs point here.
    int RefCount() const { return life ? life->refs : 0; }
    /// From now on every Ref to this reads "none", though its memory may stay a little longer.
    void EndLife() { GetLife().alive = false; }
    /// What a message calls this thing.
    virtual std::string Describe() const { return {}; }

protected:
    /// Empties every Ref that was taken so far; new ones work again.
    void RenewLife() {
        if (!life) return;
        life->alive = life->owned = false;
        life->Release();
        life = nullptr;
    }

private:
    mutable Life* life = nullptr;
};

/// Thrown when something that is no longer there, or never was, is used.
struct Absent : std::runtime_error {
    explicit Absent(std::string_view type) : std::runtime_error("no " + std::string(type) + " here") {}
};

/// A plain pointer for the moment, which may be none: who uses it then throws, as with a Ref, and the game
/// goes on.
template <class T> class Maybe {
public:
    Maybe(T* thing) : thing(thing) {}
    operator T*() const { return thing; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (thing) return *thing;
        throw Absent(TypeName<T>());
    }

private:
    T* thing;
};

/// How everyone but the owner points at a thing: it reads as "none" once the thing is destroyed.
/// T may also be an interface that the thing implements.
template <class T> class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* thing) : thing(thing), life(thing ? &LifeOf(thing) : nullptr) { Take(); }
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(const Maybe<U>& thing) : Ref(static_cast<U*>(thing)) {}
    Ref(const Ref& other) : thing(other.thing), life(other.life) { Take(); }
    Ref(Ref&& other) noexcept : thing(other.thing), life(other.life) { other.life = nullptr; }
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(const Ref<U>& other) : thing(other.Get()), life(other.life) {
        Take();
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(thing, other.thing);
        std::swap(life, other.life);
        return *this;
    }
    ~Ref() { Drop(); }

    /// None (nullptr) when the thing is gone. Do not keep the pointer: keep the Ref.
    T* Get() const { return life && life->alive ? thing : nullptr; }
    explicit operator bool() const { return life && life->alive; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* it = Get()) return *it;
        throw Absent(TypeName<T>());
    }

    template <class U> bool operator==(const Ref<U>& other) const { return Same(other.Get()); }
    template <class U> bool operator==(U* other) const { return Same(other); }
    template <class U> bool operator==(const Maybe<U>& other) const { return Same(static_cast<U*>(other)); }
    bool operator==(std::nullptr_t) const { return !*this; }
    /// The same for all Refs to one thing, and still after its end: what hash maps go by.
    const void* Identity() const { return life; }

private:
    template <class> friend class Ref;

    template <class U> bool Same(U* other) const {
        if constexpr (requires(T* t, U* u) { t == u; })
            return Get() == other;
        else
            return (other ? dynamic_cast<const void*>(other) : nullptr) ==
                   (Get() ? dynamic_cast<const void*>(Get()) : nullptr);
    }
    static Life& LifeOf(T* thing) {
        if constexpr (std::derived_from<T, Tracked>)
            return thing->GetLife();
        else if (auto* tracked = dynamic_cast<const Tracked*>(thing))
            return tracked->GetLife();
        throw std::logic_error(std::string(TypeName<T>()) +
                               " stands on no tracked thing, so no Ref can hold it");
    }
    void Take() {
        if (life) ++life->refs;
    }
    void Drop() {
        if (!life) return;
        --life->refs;
        life->Release();
        life = nullptr;
    }

    T* thing = nullptr;
    Life* life = nullptr;
};

template <class T> Ref(T*) -> Ref<T>;

} // namespace Engine

// As a key, a Ref whose thing has gone stays itself: it can be found and erased, and is no other key.
template <class T> struct std::hash<Engine::Ref<T>> {
    size_t operator()(const Engine::Ref<T>& ref) const { return std::hash<const void*>()(ref.Identity()); }
};
template <class T> struct std::equal_to<Engine::Ref<T>> {
    bool operator()(const Engine::Ref<T>& a, const Engine::Ref<T>& b) const {
        return a.Identity() == b.Identity();
    }
};
