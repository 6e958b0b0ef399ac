/*
 * The end of one mission starts the next: the controller listens to its missions while it is
 * shown, and Index says where the sequence stands. The looped one goes back to loopEnterIndex
 * until its passes are used up, and calls LastMissionCompleted itself; the plain one leaves that
 * call to others.
 */
#include "foundation/missions/MissionController.h"

#include "framework/scenes/SceneLoader.h"

namespace Additions::Missions {

COMPONENT(MissionController, Component, LastMissionCompleted, CallOnMissionEnded)
COMPONENT(MissionControllerLooped, MissionController, SoftExitFromLoop, ExitFromLoop, HardExitFromLoop)

// ---- one after the other ----

void MissionController::OnShown() {
    for (const Ref<MissionBase>& mission : missionSequence)
        mission->OnMissionEnd.Add(this, &MissionController::OnMissionEnd);
}

void MissionController::OnHidden() {
    for (const Ref<MissionBase>& mission : missionSequence)
        if (mission) mission->OnMissionEnd.Remove(this, &MissionController::OnMissionEnd);
}

void MissionController::OnStarted() {
    for (const Ref<MissionBase>& mission : missionSequence) mission->object->SetActive(false);
    StartMission(Index);
}

void MissionController::GetMissionInChildrenObjects() {
    if (IsShown()) MissionController::OnHidden(); // it listens to the new ones instead
    missionSequence = object->GetAllBelow<MissionBase>();
    if (IsShown()) MissionController::OnShown();
}

void MissionController::StartMission(int index) {
    // Set first, since a mission may end while it is being enabled, and OnMissionEnd then reads
    // Index.
    Index = index;
    missionSequence.at(size_t(index))->EnableMission();
}

void MissionController::OnMissionEnd(MissionBase&) {
    OnMissionEnded.Raise();
    if (!IsLast()) NextMission();
}

void MissionController::LastMissionCompleted() { Start(DelayAfterLastMission()); }

Steps MissionController::DelayAfterLastMission() {
    co_await Seconds(delayAfterLastMission);
    if (!useDonePanel) KOZ::SceneLoader::SwitchToScene(nextScene);
}

// ---- with a loop ----

void MissionControllerLooped::OnMissionEnd(MissionBase&) {
    OnMissionEnded.Raise();
    IsLast() && !NeedLoop() ? LastMissionCompleted() : NextMission();
}

// A pass is counted when the loop's first mission ends, before the restart is checked, so
// loopsCount is the number of passes in all. With enter 1, exit 3 and loopsCount 2, five missions
// run as 0, 1, 2, 3, 1, 2, 3, 4.
void MissionControllerLooped::NextMission() {
    if (NeedEnterLoop(Index)) ++completedLoopsCount;
    if (NeedRestartLoop(Index)) return StartMission(loopEnterIndex);

    const int count = int(missionSequence.size());
    if (loopExitIndex >= count)
        Log::Message("<b><color=red>ОШИБКА: </color> Loop Exit Index выходит за Mission Sequence</b> ");
    if (loopEnterIndex >= count)
        Log::Message("<b><color=red>ОШИБКА: </color> Loop Enter Index выходит за Mission Sequence</b> ");
    // The last mission can still get here: when it is the whole loop, its final pass is counted
    // only above.
    IsLast() ? LastMissionCompleted() : StartMission(Index + 1);
}

void MissionControllerLooped::ExitFromLoop() {
    SoftExitFromLoop();
    Index = loopExitIndex;
}

void MissionControllerLooped::HardExitFromLoop() {
    // Fetched before Index jumps to the loop's exit. With exit 3 and mission 2 running, mission 2
    // ends and 4 follows.
    const Ref<MissionBase> running = missionSequence.at(size_t(Index));
    ExitFromLoop();
    running->End();
}

} // namespace Additions::Missions
