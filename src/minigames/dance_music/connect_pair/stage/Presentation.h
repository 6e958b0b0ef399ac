#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/draw/TextRenderer.h"
#include "minigames/dance_music/connect_pair/stage/Podium.h"

namespace Game::RurerEdar::ConnectPair {

/// Confetti and a banner for a round that is won.
class WinEffect : public Component {
public:
    Event<> OnCompleted;
    void Play() { Start(Show()); }

private:
    Steps Show();

    Ref<Engine::Particles> particleSystem;
    Ref<Engine::Animator> animator; ///< with the switch "Show"
    Ref<Engine::TextRenderer> text;
    std::vector<std::string> congratulations; ///< keys of texts
    FIELDS(particleSystem, animator, text, congratulations)
};

class DiscoBall : public Component {
public:
    bool IsActive() const { return isActive; }
    void Activate();
    void Deactivate();

private:
    std::vector<Ref<Engine::Particles>> particles;
    bool isActive = false;
    FIELDS(particles)
};

/// All twins dance in the light, under the disco ball. If the child has switched that on, it stays on.
class CompleteRoundPresentation : public Component {
public:
    Event<> OnPresentationCompleted;
    void Initialize(std::vector<Ref<Podium>> all) { podiums = std::move(all); }
    void ActivatePresentation() { Start(Present()); }

private:
    Steps Present();

    Ref<DiscoBall> discoBall;
    std::vector<Ref<Podium>> podiums;
    FIELDS(discoBall)
};

} // namespace Game::RurerEdar::ConnectPair
