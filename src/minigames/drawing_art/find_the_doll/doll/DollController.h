#pragma once

#include "minigames/drawing_art/find_the_doll/crowd/DollSkinSetter.h"
#include "minigames/drawing_art/find_the_doll/doll/DollAnimation.h"
#include "minigames/drawing_art/find_the_doll/task/DollClickHandler.h"

namespace ArtClub::FindTheDoll {

class TriggerObject;

/// One doll of the crowd: her parts, and her way onto a prop and off it.
class DollController : public Component {
public:
    Ref<DollSkinSetter> dollSkinSetter;
    Ref<DollMoving> dollMoving;
    Ref<DollAnimation> dollAnimation;
    Ref<DollClickHandler> dollClickHandler;
    Ref<Transform> middle; ///< where a hand taps her

    /// She walks up to the prop, steps onto `place` and does `animation` there. False while another has her.
    bool TriggerObject(Ref<Transform> place, Animation animation, const FindTheDoll::TriggerObject& prop,
                       bool flip);
    void FinishTriggered(const Transform& afterPosition);

    FIELDS(dollSkinSetter, dollMoving, dollAnimation, dollClickHandler, middle)

protected:
    void OnCreated() override { parent = object->Parent(); }
    void OnStarted() override { Walk(); }

private:
    void Walk() { dollAnimation->SetAnimate(Animation::Walk); }
    Steps StepOn(Vec3 near, Ref<Transform> place, Animation animation, bool flip);

    Ref<Object> parent; ///< while no prop has her
};

} // namespace ArtClub::FindTheDoll
