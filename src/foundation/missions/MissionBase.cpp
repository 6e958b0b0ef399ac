/*
 * Shows a mission's object while it runs and tells listeners when it begins and ends.
 */
#include "foundation/missions/MissionBase.h"

namespace Additions::Missions {

COMPONENT(MissionBase, Component, EnableMission, End, DisableMission)

void MissionBase::EnableMission() {
    object->SetActive(true);
    Mission();
    OnMissionStart.Raise(*this);
}

void MissionBase::End() {
    // Comes before the events, because a listener may enable this same mission again, as a loop of
    // one does.
    object->SetActive(false);
    OnMissionEnd.Raise(*this);
    OnMissionStop.Raise(*this);
}

void MissionBase::ReloadCoroutine(Steps routine) { Start(coroutineHelper, std::move(routine)); }

} // namespace Additions::Missions
