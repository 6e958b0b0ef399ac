#pragma once

#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// Stands on a shelf whose things come at a tap. Whoever tries to drag one out is soon shown to tap it, or
/// the nearest one that costs nothing, until she does anything else. A tap on the picture, where the thing
/// should be, is no more than another try.
/// The shelf may be the content of a list that scrolls: who lets go over that, or just beside it, has only
/// moved it, and what has slid away meanwhile comes into view again.
///
///     "Shelf": { "ShelfHint": {}, "children": { "Sun": { "Button": { … } } } }
class ShelfHint : public IdleHint {
public:
    void OnFrame() override;

private:
    void Judge(const Engine::Finger& finger);
    bool IsPulledOut(const Object& thing, const Engine::Finger& finger) const;
    bool MayBeTapped(const Object& thing) const;
    Ref<Transform> ThingNear(const Transform& wanted) const;

    bool leadsToPrices = false; ///< also to what she can pay, where things are bought
    FIELDS(leadsToPrices)

    std::map<int, Ref<Object>> pressed; ///< by finger
};

} // namespace Game::Tutorial
