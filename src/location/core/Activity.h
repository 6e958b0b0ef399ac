#pragma once

#include "engine/physics/Collider.h"
#include "foundation/Kinds.h"

namespace Location {

class ActivityTaker;

/// Anything in a club that a doll can hold, use or be put on, and all that can be dragged or tapped.
class Activity : public Component {
public:
    ::ActivityType activityType =
        ::ActivityType::BACKGROUND_ITEM;             ///< chooses what dolls do with it, and its sounds
    ::CabinetType cabinetType = ::CabinetType::NONE; ///< the zone where it stands
    ::WishType wishType = ::WishType::NONE;          ///< that it fulfils
    int id = 0;                                      ///< which one of its kind: the cup's colour
    bool forAvatarUsed = false;                      ///< dolls may wish for it

    /// It came to a place, or was tapped: then without a place.
    virtual void Action(ActivityTaker* place) = 0;
    /// It leaves the place, or was tapped again.
    virtual void BreakAction(ActivityTaker* place) = 0;

    /// Its own collider, by which fingers find it.
    void EnableCollider(bool on);
    /// The first collider of each object from there down.
    static void EnableAllColliders(Object& root, bool on);
    /// All sprites from there down.
    static void ShowImages(Object& root, bool show);

    FIELDS(activityType, cabinetType, wishType, id, forAvatarUsed)

protected:
    void OnCreated() override { coll = Get<Engine::Collider>(); }

    Ref<Engine::Collider> coll;
};

} // namespace Location
