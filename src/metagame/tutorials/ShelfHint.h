#pragma once

#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// Stands on a shelf whose things come at a tap. Whoever tries to drag one out is soon shown to tap it, until
/// she does anything else.
///
///     "Shelf": { "ShelfHint": {}, "children": { "Sun": { "Button": { … } } } }
class ShelfHint : public IdleHint {
public:
    void OnFrame() override;

private:
    void Judge(const Engine::Finger& finger);
};

} // namespace Game::Tutorial
