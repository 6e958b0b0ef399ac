#pragma once

#include "engine/draw/Particles.h"
#include "location/life/things/switches/Switches.h"

namespace Location::DrawClub {

/// A tap switches its hologram on or off.
class HologramTableActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override;

private:
    Ref<Object> hologramObject;
    Ref<Engine::Particles> hologramParticleSystem;
    FIELDS(hologramObject, hologramParticleSystem)
};

} // namespace Location::DrawClub
