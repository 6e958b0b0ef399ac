#pragma once

#include "location/core/TouchChecker.h"

namespace Location {

/// Takes the taps on all below its collider that has a lower index. Keep that under the dolls' index, or
/// nobody can take a waiting doll away.
class RoomBlockerController : public Component, public ITapHitPriority {
public:
    int HitIndexTap() const override { return indexTap; }

private:
    int indexTap = 0;
    FIELDS(indexTap)
};

/// Puts a blocker up while a doll waits at an entrance.
class RoomBlockerActivator : public Component {
public:
    void Activate(bool activate) { roomBlocker->SetActive(activate); }
    void OnActivate() { Activate(true); }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<Object> roomBlocker;
    FIELDS(roomBlocker)

    Connections links;
};

} // namespace Location
