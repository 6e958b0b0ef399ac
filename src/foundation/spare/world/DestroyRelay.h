#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Components {

/// Tells others when its object is destroyed.
class DestroyRelay : public Component {
public:
    Event<> DestroyedEvent;

    FIELDS(DestroyedEvent)

protected:
    void OnDestroyed() override { DestroyedEvent.Raise(); }
};

} // namespace Game::Scripts::Components
