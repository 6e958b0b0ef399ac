#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Pointer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "minigames/sport/gymnastics/GymnasticType.h"

namespace SportClub::Gymnastics {

struct GymnasticItem {
    GymnasticType type = GymnasticType::Hoop;
    Ref<Engine::Sprite> sprite;
};

/// An apparatus on offer. Let go over a collider, it is the doll's; elsewhere it glides home, also from
/// beyond the screen's edge.
class MovableItem : public Component,
                    public Engine::IBeginDrag,
                    public Engine::IDrag,
                    public Engine::IEndDrag {
public:
    Event<> InDrag, InStartPosition;
    Event<GymnasticType> InEndPosition;

    const GymnasticItem& Item() const { return item; }
    void SetItem(GymnasticItem to, Ref<Engine::Camera> seenBy);
    /// Pulses until it is dragged.
    void Animate();

    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;

protected:
    void OnCreated() override { camera = Engine::Camera::Main(); }

private:
    Vec2 InWorld(const Engine::PointerEvent& event) const;
    void ComeHome();

    Ref<Engine::Image> image;
    GymnasticItem item;
    Ref<Engine::Camera> camera;
    Engine::Tween scaleTween, wayHome;
    FIELDS(image)
};

} // namespace SportClub::Gymnastics
