#pragma once

#include "engine/draw/Particles.h"
#include "location/life/things/water/LegOpacity.h"

namespace Location::WaterClub {

/// How a doll looks in the water. Who begins a look ends it again.
class PersonageOnWaterController : public Component {
public:
    /// Her legs fade, and rings spread. Give her props first.
    void OnWaterState();
    void OutOfWaterState();
    /// Besides, she stands in foam up to her waist, and is hidden below it.
    void OnAerobicState();
    void OutOfAerobicState();

    void WaterMaskOn();
    void WaterMaskOff();
    void RingsOn();
    void RingsOff();

    FIELDS(legOpacity, waterRingsParticle, waterFoamParticle, waterMask)

private:
    Ref<LegOpacity> legOpacity;
    Ref<Engine::Particles> waterRingsParticle, waterFoamParticle;
    Ref<Object> waterMask;
};

} // namespace Location::WaterClub
