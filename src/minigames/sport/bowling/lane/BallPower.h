#pragma once

#include "engine/ui/Slider.h"
#include "foundation/widgets/PanelMover.h"

namespace Game::Bowling {

/// The bar that swells and sinks until the ball is let go.
class BallPower : public Component {
public:
    Event<float> Force;

    void Show();
    void Hide();
    /// With what the bar shows now.
    void Throw() { Force.Raise(minPower + (maxPower - minPower) * slide->Value()); }
    void RandomForce() { Force.Raise(Engine::Random::Float(minPower, maxPower)); }

private:
    Ref<Engine::Slider> slide;
    Ref<PanelMover> panelMover;
    float minPower = 400, maxPower = 700; ///< 50 for each unit a second
    float powerSpeed = 1;                 ///< s from empty to full
    Engine::Tween swelling;
    FIELDS(slide, panelMover, minPower, maxPower, powerSpeed)
};

} // namespace Game::Bowling
