#pragma once

#include "engine/draw/Particles.h"

namespace Game::StackJump {

/// One heart of the row.
class Heart : public Component {
public:
    bool IsFilled() const { return isFilled; }
    /// At once, without sparks.
    void SetForce(bool fill);
    /// Sparks gather; the full picture follows a second later.
    void Fill();
    void Loss();
    void StopFillCoroutine() { Engine::Stop(filling); }

private:
    Steps ShowFullLater();

    Ref<Object> image; ///< the full picture
    Ref<Engine::Particles> fillParticle, emptyParticle;
    FIELDS(image, fillParticle, emptyParticle)

    Running filling;
    bool isFilled = false;
};

class HeartsView : public Component {
public:
    void Initialize(int currentHealth, int maxHealth);
    /// Both throw for a heart that is not there.
    void Loss(int index) { hearts.at(size_t(index))->Loss(); }
    void Fill(int index) { hearts.at(size_t(index))->Fill(); }

private:
    Ref<Heart> heartPrefab;
    FIELDS(heartPrefab)

    std::vector<Ref<Heart>> hearts;
};

} // namespace Game::StackJump
