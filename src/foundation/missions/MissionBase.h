#pragma once

#include "engine/Engine.h"

namespace Additions::Missions {

/// One part of a game that is played part by part. Its object is seen while it runs; it ends itself.
class MissionBase : public Component {
public:
    Event<MissionBase&> OnMissionEnd, OnMissionStart, OnMissionStop; ///< "Stop" comes after "End"

    void EnableMission();
    virtual void End();
    void DisableMission() { End(); }
    /// Names its object after its class.
    virtual void Reset() { object->name = GetClass().shortName; }

    FIELDS(OnMissionEnd, OnMissionStart, OnMissionStop)

protected:
    virtual void Mission() = 0; ///< what it does when it begins

    /// Steps of which one runs at a time.
    void ReloadCoroutine(Steps routine);
    void DisableHelperCoroutine() { Stop(coroutineHelper); }

private:
    Running coroutineHelper;
};

} // namespace Additions::Missions
