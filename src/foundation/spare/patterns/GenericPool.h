#pragma once

#include "foundation/spare/patterns/ComponentSingleton.h"
#include "foundation/spare/patterns/PoolObject.h"

#include <deque>

namespace Additions::Pool {

/// A scene's one pool for a class of things, with a queue of idle copies for each template. They are taken
/// and given back by hand.
///
///     class Sparks : public TransformPool<Sparks, Spark> {};
///     Ref<Spark> spark = Sparks::Instance().Pop(redSpark);
///     void Spark::Push() { Sparks::Instance().Push(*this); }
template <class Self, std::derived_from<IPoolObject> T>
class GenericPool : public Additions::Extensions::ComponentSingleton<Self> {
public:
    /// Makes copies until so many are idle; 0 or less: as many as the template says.
    void Preload(Ref<T> origin, int targetCount = 0) {
        if (!origin) return Log::Warning("Empty Pool Object On Preload");
        if (targetCount <= 0) targetCount = origin->PreloadCount();
        while (int(Idle(origin.Get()).size()) < targetCount) {
            const Ref<T> copy = Load(*origin);
            Idle(origin.Get()).push_back(copy);
            InitObj(*copy);
        }
    }
    /// The copy that has been idle longest, or else a new one.
    virtual Ref<T> Pop(Ref<T> origin) {
        if (Idle(origin.Get()).empty()) return HandOut(Load(*origin));
        Queue& idle = Idle(origin.Get());
        const Ref<T> oldest = idle.front();
        idle.pop_front();
        return HandOut(oldest);
    }
    /// Nothing happens to one that is idle already: else two takers would get it.
    virtual void Push(T& obj) {
        if (std::ranges::count(Idle(obj.Origin()), Ref<T>(&obj))) return;
        obj.OnPush();
        Idle(obj.Origin()).push_back(&obj);
    }

protected:
    /// For each copy that is made in advance.
    virtual void InitObj(T&) {}

private:
    using Queue = std::deque<Ref<T>>;
    struct Entry {
        Ref<IPoolObject> origin;
        Queue idle;
    };

    static Ref<T> Load(T& origin) { return &dynamic_cast<T&>(*origin.LoadObject(&origin)); }
    static Ref<T> HandOut(Ref<T> obj) {
        obj->OnPop();
        return obj;
    }
    /// Without those that have been destroyed.
    Queue& Idle(const Ref<IPoolObject>& origin) {
        const auto found = std::ranges::find(entries, origin, &Entry::origin);
        Queue& idle = (found == entries.end() ? entries.emplace_back(origin) : *found).idle;
        std::erase(idle, nullptr);
        return idle;
    }

    std::vector<Entry> entries;
};

/// Keeps its idle copies below its own object. They stay where they are in the world.
template <class Self, std::derived_from<Component> T> class TransformPool : public GenericPool<Self, T> {
public:
    /// At the root of the scene.
    Ref<T> Pop(Ref<T> origin) override { return Pop(origin, nullptr); }
    Ref<T> Pop(Ref<T> origin, Object* parent) {
        const Ref<T> obj = GenericPool<Self, T>::Pop(origin);
        obj->object->SetParent(parent);
        obj->object->SetActive(true);
        return obj;
    }
    void Push(T& obj) override {
        GenericPool<Self, T>::Push(obj);
        obj.object->SetParent(this->object);
    }

protected:
    void InitObj(T& obj) override { obj.object->SetParent(this->object); }
};

} // namespace Additions::Pool
