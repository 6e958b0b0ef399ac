#pragma once

#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"

/// Base of places for items that are dragged out of a list. What a drop does is up to those who derive.
class ItemDropHandler : public Component, public Engine::IDrop {
public:
    static inline Event<> itemStand; ///< an item has come to its place

    bool occuped = false;

    void OnDrop(Engine::PointerEvent& event) override {}
    virtual void OnDragItemStarted(int itemIndex) {}
    virtual void OnDragItemEnd(int itemIndex) {}

protected:
    void OnCreated() override { coll = Get<Engine::Collider>(); }
    void PostEventItemStand() { itemStand.Raise(); }

    Ref<Engine::Collider> coll;
};
