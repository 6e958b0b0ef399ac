#pragma once

#include "foundation/widgets/pulses/PulseAnimationSequence.h"

namespace Game::Scripts::Components {

/// Draws the eye to its object: it swells from time to time.
class PulsingEffect : public Component {
public:
    FIELDS(interval)

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    float interval = 3; ///< s of rest before it swells
    PulseAnimationSequence pulse;
};

} // namespace Game::Scripts::Components
