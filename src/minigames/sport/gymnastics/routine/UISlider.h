#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Slider.h"
#include "minigames/sport/gymnastics/routine/HeartAnimation.h"

namespace SportClub::Gymnastics {

/// The bar that the hearts fill, from 0 to 1. It never goes down.
class UISlider : public Component {
public:
    Event<> FilledSlider; ///< at every check that finds it full

    /// A heart has arrived. Those of one instant count once together.
    void AddValue();
    void Check();
    Vec3 GetHandlerPosition() const { return slider->knob->transform->Position(); }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<Engine::Slider> slider;
    Ref<Engine::Particles> particleSystem;
    Ref<HeartAnimation> heartAnimation;
    float valueProgressForItem = 0.025f;
    bool complete = false;
    Connections links;
    FIELDS(slider, particleSystem, heartAnimation, valueProgressForItem, FilledSlider)
};

} // namespace SportClub::Gymnastics
