#pragma once

#include "engine/Engine.h"

#include <deque>

namespace Additions::Pool {

/// Hands out a fixed set of things in turn, the first again after the last, whether it has come back or not.
///
///     class Arrows : public EntityHolder<Arrow> {};
///     COMPONENT(Arrows, EntityHolder<Arrow>)
template <std::derived_from<Component> T> class EntityHolder : public Component {
public:
    /// Takes the next one's turn, and does nothing to it. Throws when the holder has none at all.
    Ref<T> QueueEntity() {
        if (entities.empty()) throw std::logic_error(Text(object->Path(), " has nothing to hand out"));
        if (queue.empty()) queue.assign(entities.begin(), entities.end());
        const Ref<T> entity = queue.front();
        queue.pop_front();
        return entity;
    }
    /// The next one, switched on and at the root of the scene.
    Ref<T> Pop() {
        const Ref<T> entity = QueueEntity();
        entity->object->SetActive(true);
        entity->object->SetParent(nullptr);
        PopInternal(*entity);
        return entity;
    }
    /// Switches it off and puts it below the holder. The turns stay as they are.
    virtual void Push(T& entity) {
        entity.object->SetActive(false);
        entity.object->SetParent(object);
    }

    FIELDS(entities)

protected:
    /// For each that is handed out.
    virtual void PopInternal(T&) {}

    std::vector<Ref<T>> entities;

private:
    std::deque<Ref<T>> queue;
};

} // namespace Additions::Pool
