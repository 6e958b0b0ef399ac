#pragma once

#include "engine/physics/Body.h"
#include "location/core/MovableActivity.h"

namespace Location::WaterClub {

/// Takes the whole balloon to the doll who holds its string, or lets it fly away for good.
class HeliosBalonRopeController : public Component {
public:
    enum class BodyType { Dynamic, Kinematic };

    /// A balloon is taken from the tank; the point is where it hung when it was limp.
    static inline Event<Vec3> baloonDragStarted;

    bool isOnPersonage = false;
    bool IsOnPersonage() const { return isOnPersonage; }
    bool IsFlying() const { return isFlying; }

    /// It rises, out of reach, and is destroyed when its string is at `maxYPosition`.
    void StartFly();
    void SetOnStart();
    /// None: it is by itself again.
    void SetObjectFollow(Transform* target);
    void PostEventStartDrag() { baloonDragStarted.Raise(targetGroup->Position()); }
    void ChangeBodyType(BodyType type) { baloonRb->SetKinematic(type == BodyType::Kinematic); }
    void ChangeLayer(const std::string& layer) { targetSortingGroup->SetLayer(layer); }
    void BackLayer() { ChangeLayer(startLayerName); }

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    Ref<MovableActivity> activityComponent;
    Ref<Engine::Body> baloonRb;
    Ref<Transform> targetGroup;
    Ref<Engine::SortingGroup> targetSortingGroup;
    float maxYPosition = 7;
    FIELDS(activityComponent, baloonRb, targetGroup, targetSortingGroup, maxYPosition)

    Ref<Object> startGroupParent;
    std::string startLayerName;
    bool isFlying = false;
};

/// The end of a balloon's string, which fingers and dolls hold. Whoever lets go of it loses the balloon.
class HeliosRopeBalonActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override;

protected:
    void OnCreated() override;

private:
    Ref<Engine::SortingGroup> parent; ///< of the whole balloon; it serves as its own
    Ref<HeliosBalonRopeController> controller;
    FIELDS(parent, controller)
};

} // namespace Location::WaterClub
