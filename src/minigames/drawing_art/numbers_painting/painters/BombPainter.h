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

    std::vector<Ref<IColorable>> _colorables; ///< what it lies on
    bool _isCanUseBomb = false;
    Engine::Tween _counter;

    Ref<AnimationController> _animationController;
    Ref<Engine::Camera> _worldCamera;
    Ref<Engine::Image> _fill, _crossChairImage;
    Ref<Engine::Particles> _fireParticle;
    Ref<Engine::Particles> _explodeParticle; ///< not below the bomb, which it outlasts
    std::string _explodeBombEndJump = "ExplodeBombEndJump", _bombJumpIdle = "BombJumpIdle";
    FIELDS(_animationController, _worldCamera, _fill, _crossChairImage, _fireParticle, _explodeParticle,
           _explodeBombEndJump, _bombJumpIdle)
};

} // namespace Game::DrawClub::NumbersPainting
