#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"
#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"
#include "location/sounds/LoopSound.h"

namespace Location::WaterClub {

/// The skin of a balloon: limp at first, then filled at the tank.
class HeliosBaloonController : public Component {
public:
    Event<ActivityTaker&> filled; ///< it has left this tank, and rises

    void OnStartDrag();
    void OnEndDrag() { baloonRb->SetKinematic(false); }
    /// Fills it, and then lets it go. From now on only its string can be taken.
    void Inflante(ActivityTaker& tank);
    void LetGo();

private:
    Ref<Engine::Sprite> fullSprite; ///< drawn neck up, at half its size
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<MovableActivity> activityComponent, activityRopeComponent;
    Ref<Transform> baloonObject; ///< turns and grows
    Ref<Engine::Body> baloonRb;
    FIELDS(fullSprite, spriteRenderer, activityComponent, activityRopeComponent, baloonObject, baloonRb)

    Ref<ActivityTaker> taker;
    LoopSound hissing;
};

/// The limp balloon, as a finger drags it. It has bounds of its own, and does not fly home.
class HeliosBaloonActivity : public MovableActivity {
public:
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override { object->SetParent(startParent.Get()); }

protected:
    void OnStarted() override;

private:
    Steps TakeOwnBounds();

    Ref<HeliosBaloonController> controller;
    float overrideMAXx = 0, overrideMINx = 0, overrideMAXy = 0, overrideMINy = 0;
    FIELDS(controller, overrideMAXx, overrideMINx, overrideMAXy, overrideMINy)
};

/// The helium tank. Full balloons are tied near its `nearPosition`.
class GasBalloonTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
};

} // namespace Location::WaterClub
