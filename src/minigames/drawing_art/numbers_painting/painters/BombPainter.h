#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Particles.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/painters/AnimationController.h"

namespace Game::DrawClub::NumbersPainting {

/// A paint bomb. Showing it lights its fuse; until that has burnt down it follows the finger. Then it colours
/// every region that it lies on, and hides.
class BombPainter : public Component {
public:
    Event<> OnCompleted;

    void OnShown() override;
    void OnFrame() override;
    void OnHidden() override;
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    void LightFuse();
    void StartExplosion();
    void Explode();

    std::vector<Ref<IColorable>> colorables; ///< what it lies on
    bool isCanUseBomb = false;
    Engine::Tween counter;

    Ref<AnimationController> animationController;
    Ref<Engine::Camera> worldCamera;
    Ref<Engine::Image> fill, crossChairImage;
    Ref<Engine::Particles> fireParticle;
    Ref<Engine::Particles> explodeParticle; ///< not below the bomb, which it outlasts
    std::string explodeBombEndJump = "ExplodeBombEndJump", bombJumpIdle = "BombJumpIdle";
    FIELDS(animationController, worldCamera, fill, crossChairImage, fireParticle, explodeParticle,
           explodeBombEndJump, bombJumpIdle)
};

} // namespace Game::DrawClub::NumbersPainting
