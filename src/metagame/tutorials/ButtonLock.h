#pragma once

#include "engine/Engine.h"

namespace Game::Tutorial {

/// Keeps a child's fingers to what a lesson asks for: switches off buttons, which pale, lists and cards.
class ButtonLock {
public:
    /// All that is tapped or dragged from there down, hidden ones too. Call it again when there are new ones.
    void Lock(const Object& root);
    /// What is on this one object works again.
    void Unlock(const Object& thing);
    void UnlockAll();

private:
    std::vector<Ref<Component>> locked;
};

} // namespace Game::Tutorial
