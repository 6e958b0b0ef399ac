#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Pointer.h"
#include "engine/ui/Joystick.h"
#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"

namespace Game::WaterSlide {

/// Small children point at the diamond that they want. She steers to where a finger touches the slide, and
/// the stick moves as if it were pushed. While the finger stays there she follows it.
class PointedWay : public Component,
                   public Engine::IPointerDown,
                   public Engine::IPointerUp,
                   public Engine::IBeginDrag,
                   public Engine::IDrag {
public:
    void Initialize(Ref<Engine::Camera> worldCamera, Ref<Rigidbody2DVelocityMovement> racer);

    void OnPointerDown(Engine::PointerEvent& event) override { OnDrag(event); }
    void OnPointerUp(Engine::PointerEvent& event) override;
    void OnBeginDrag(Engine::PointerEvent&) override {}
    void OnDrag(Engine::PointerEvent& event) override;
    void OnPhysicsStep() override;

private:
    void AimAt(Vec2 touched);

    Ref<Engine::Joystick> joystick;
    FIELDS(joystick)

    Ref<Engine::Camera> camera;
    Ref<Rigidbody2DVelocityMovement> racer;
    std::optional<int> finger; ///< while it is down
    std::optional<Vec2> goal;  ///< in the world, until she is past it
};

} // namespace Game::WaterSlide
