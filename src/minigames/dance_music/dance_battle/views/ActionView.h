#pragma once

#include "engine/draw/Particles.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Veil.h"
#include "minigames/dance_music/dance_battle/core/Actions.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// The glow of a move's sign.
class Particle : public Component {
public:
    void SetColor(Color color) { colorizableParticle->startColor = color; }
    void Play() { particleSystem->Play(); }
    void Stop() { object->SetActive(false); }

private:
    Ref<Engine::Particles> particleSystem, colorizableParticle;
    FIELDS(particleSystem, colorizableParticle)
};

/// One move in a strip: a frame, an icon and a glow for each of its ids.
class ActionView : public Component {
public:
    bool isReadyForUsage = true; ///< again once it has shrunk away

    /// With `emptyFrames` all frames look alike.
    void Initialize(Ref<ActionInfoProvider> provider, bool emptyFrames);
    /// It is pale until `Focus`.
    void SetAction(ActionRef to);
    const ActionRef& Action() const { return action; }
    void Focus();
    /// It shrinks away.
    void Unfocus();

    void OnCreated() override;

private:
    Ref<Object> framesContainer, iconsContainer, particlesContainer;
    Ref<Engine::Image> frame, icon; ///< the first ones; more are copied from them
    Ref<Particle> particle;
    Ref<Engine::Sprite> emptyFrame;
    float notActiveAlpha = 0.4f;
    Ref<Engine::Group> canvasGroup;
    std::vector<Ref<Engine::Image>> frames, icons;
    std::vector<Ref<Particle>> particles;
    bool isEmptyFrames = false;
    Engine::Tween scaleTween;
    Ref<ActionInfoProvider> actionInfoProvider;
    ActionRef action;
    FIELDS(framesContainer, frame, iconsContainer, icon, particlesContainer, particle, emptyFrame,
           notActiveAlpha, canvasGroup)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
