#pragma once

#include "engine/Engine.h"

namespace CustomComponents {

enum class PoolObjectState : std::int32_t { Active, NotActive, All };

/// Copies of templates that are made in advance, and found again by whether they are in use.
///
///     Pool<Bubble> bubbles(bubble, 10, [](Bubble& it) { it.object->SetActive(false); });
///     if (auto free = bubbles.GetObject(PoolObjectState::NotActive)) free->Rise();
template <std::derived_from<Component> T> class Pool {
public:
    using Action = std::function<void(T&)>;
    using Condition = std::function<bool(const T&)>;

    /// Those of one state, looked for anew each time it is read. It must not outlive its pool.
    class View {
    public:
        View(const Pool& pool, PoolObjectState state) : pool(pool), state(state) {}
        auto begin() { return (found = pool.Find(state)).begin(); }
        auto end() { return found.end(); }

    private:
        const Pool& pool;
        PoolObjectState state;
        std::vector<Ref<T>> found;
    };

    Pool() = default;
    Pool(Ref<T> original, int number, Action action = {}) {
        InstantiateObjects(original, number, std::move(action));
    }

    /// `action` prepares each copy, also those that the pool makes later by itself.
    Pool& InstantiateObjects(Ref<T> original, int number, Action action = {}) {
        originalObject = original;
        actionCreation = std::move(action);
        for (int i = 0; i < number; ++i) AddCopy(*original);
        return *this;
    }
    /// So many of each.
    Pool& InstantiateObjects(std::vector<Ref<T>> originals, int number, Action action = {}) {
        originalObjects = std::move(originals);
        for (const Ref<T>& original : originalObjects) InstantiateObjects(original, number, action);
        return *this;
    }
    /// Says which are in use. Unless it is set: those whose object is shown.
    Pool& SetActiveObjectCondition(Condition condition) {
        activeObjectCondition = std::move(condition);
        return *this;
    }
    /// Whether it makes more when none is free. Off unless it is set.
    Pool& SetAutoCreation(bool on) {
        autoCreation = on;
        return *this;
    }

    /// The oldest of that state, or none. A missing free one is made of the last template, but is only given
    /// if it is not in use from its start.
    Ref<T> GetObject(PoolObjectState state) {
        if (NeedsMore(state)) AddCopy(*originalObject);
        const std::vector<Ref<T>> found = Find(state);
        return found.empty() ? nullptr : found.front();
    }
    /// Missing free ones are made: one of each template of the last list, or without a list of the template.
    View GetObjects(PoolObjectState state) {
        if (NeedsMore(state))
            for (const Ref<T>& original :
                 originalObjects.empty() ? std::vector{originalObject} : originalObjects)
                AddCopy(*original);
        return {*this, state};
    }

private:
    void AddCopy(const T& original) {
        const Ref<T> copy = Copy(original);
        if (actionCreation) actionCreation(*copy);
        objects.push_back(copy);
    }
    bool NeedsMore(PoolObjectState state) const {
        return autoCreation && state == PoolObjectState::NotActive && Find(state).empty();
    }
    PoolObjectState StateOf(const T& it) const {
        return activeObjectCondition(it) ? PoolObjectState::Active : PoolObjectState::NotActive;
    }
    std::vector<Ref<T>> Find(PoolObjectState state) const {
        std::vector<Ref<T>> found;
        for (const Ref<T>& it : objects)
            if (it && (state == PoolObjectState::All || state == StateOf(*it))) found.push_back(it);
        return found;
    }

    std::vector<Ref<T>> objects;
    bool autoCreation = false;
    Ref<T> originalObject;
    std::vector<Ref<T>> originalObjects;
    Condition activeObjectCondition = [](const T& it) { return it.object->IsShown(); };
    Action actionCreation;
};

} // namespace CustomComponents
