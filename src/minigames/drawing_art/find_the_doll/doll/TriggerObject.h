#pragma once

#include "minigames/drawing_art/find_the_doll/doll/DollController.h"

namespace ArtClub::FindTheDoll {

/// A prop, such as a seat: it keeps a doll who passes through its trigger for a while.
class TriggerObject : public Component {
public:
    Vec3 NearPosition() const { return afterAnimate->Position(); }
    /// Lets her go, and takes nobody for a moment.
    void StopAnimate();

protected:
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnFrame() override;

private:
    Steps CoolDown();

    Ref<Transform> dollPosition;
    Ref<Transform> afterAnimate; ///< she comes and leaves by this point
    float timeAction = 5;        ///< s; her walk to it counts, and must be shorter
    bool xFlip = false;
    Animation animation = Animation::Sit;
    Ref<DollController> doll;
    float timeInAnimate = 0;
    bool isCoolingDown = false;
    FIELDS(dollPosition, afterAnimate, timeAction, xFlip, animation)
};

} // namespace ArtClub::FindTheDoll
