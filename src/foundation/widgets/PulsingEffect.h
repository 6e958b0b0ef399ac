#pragma once

#include "engine/tween/Tween.h"

namespace Game::Scripts::Components {

/// Draws the eye to its object: it swells from time to time.
class PulsingEffect : public Component {
public:
    FIELDS(interval)

protected:
    void OnCreated() override { scale = transform->Scale(); }
    void OnShown() override;
    void OnHidden() override;

private:
    float interval = 3; ///< s of rest before it swells
    Vec3 scale;
    Engine::Tween sequence;
};

} // namespace Game::Scripts::Components
