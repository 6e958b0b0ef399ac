#pragma once

#include "engine/ui/Joystick.h"
#include "foundation/curves/Vector2DIrectionInterpolator.h"
#include "minigames/water/snake/pool/Borders.h"
#include "minigames/water/snake/snakes/BasePlayer.h"
#include "minigames/water/snake/snakes/PlayerAnimation.h"

namespace ZudoZizo::Snake {

/// `requested`, unless it is none or at exact right angles: then `previous`. For a turn of more than
/// `maxAngle` degrees, to either side, `previous` turned clockwise by that much.
Vec2 DirectionInAngle(float maxAngle, Vec2 previous, Vec2 requested);

/// Swims where the joystick points, as fast as it is pushed; let go, straight on at full speed.
class PlayerMoving : public Component, public IMoveble {
public:
    void Init() override;
    void Stop() override { isMoving = false; }
    void SetJoystick(Ref<Engine::Joystick> to) { joystick = std::move(to); }
    Vec2 Direction() const { return joystick->Direction(); }
    /// In which she swims, whatever knocks her aside.
    Vec2 Way() const { return way; }

private:
    void OnFrame() override;

    Ref<PlayerAnimation> animation;
    Ref<SnakeTail> tail;
    Ref<Borders> borders;
    float rotateSpeed = 20;
    float speed = 0.98f; ///< lower is faster: 0.98 is 2.2 units/s, 0.97 is 2.8
    float maxAngle = 90; ///< degrees
    Ref<Engine::Joystick> joystick;
    bool isMoving = false;
    Vector2DIrectionInterpolator interpolator{{}};
    Vec2 way;
    FIELDS(animation, tail, borders, rotateSpeed, speed, maxAngle)
};

} // namespace ZudoZizo::Snake
