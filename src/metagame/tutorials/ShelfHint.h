#pragma once

#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// Stands on a shelf whose things come at a tap. Whoever tries to drag one out is soon shown to tap it, or
/// the nearest one that costs nothing, until she does anything else. A tap on the picture, where the thing
/// should be, is no more than another try.
///
///     "Shelf": { "ShelfHint": {}, "children": { "Sun": { "Button": { … } } } }
class ShelfHint : public IdleHint {
public:
    void OnFrame() override;

private:
    void Judge(const Engine::Finger& finger);
    Ref<Transform> FreeThingNear(const Transform& wanted) const;
};

} // namespace Game::Tutorial
