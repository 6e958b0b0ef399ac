#pragma once

#include "engine/draw/Particles.h"

namespace SportClub::Gymnastics {

/// The sparks of the elements. Those that a scene does not name are left out.
class ParticleHandler : public Component {
public:
    void ShowSpawn(Vec3 position);
    void ShowSucssecful(Vec3 position);
    void ShowFail(Vec3 position);
    void Hide(Vec3 position);

private:
    std::vector<Ref<Engine::Particles>> successParticles, failParticles; ///< one of them each time
    Ref<Engine::Particles> spawnParticle, hideParticle;
    FIELDS(successParticles, failParticles, spawnParticle, hideParticle)
};

} // namespace SportClub::Gymnastics
