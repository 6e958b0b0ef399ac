#pragma once

#include "foundation/missions/MissionBase.h"
#include "framework/scenes/Scenes.h"

namespace Additions::Missions {

enum class DonePanelType { WellDone, TryAgain };

/// Plays missions one after the other; only the running one is seen.
class MissionController : public Component {
public:
    Event<> OnMissionEnded; ///< after each of them

    /// Leaves for the next scene after a while, unless the game shows a panel at its end.
    void LastMissionCompleted();
    void CallOnMissionEnded() { OnMissionEnded.Raise(); }
    void SetDonePanel(DonePanelType type) { donePanelType = type; }

    /// Its missions are those on its object and the active ones below, from the top down. Call it before it
    /// starts, which hides them.
    void GetMissionInChildrenObjects();
    /// The first of exactly that class; may be none.
    template <class T> Ref<T> GetMission() const {
        for (const Ref<MissionBase>& mission : missionSequence)
            if (MissionBase* one = mission.Get(); one && typeid(*one) == typeid(T))
                return static_cast<T*>(one);
        return nullptr;
    }

    FIELDS(nextScene, missionSequence, useDonePanel, delayAfterLastMission, Index, OnMissionEnded)

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnStarted() override;

    virtual void OnMissionEnd(MissionBase& mission);
    virtual void NextMission() { StartMission(Index + 1); }
    void StartMission(int index);
    bool IsLast() const { return Index >= int(missionSequence.size()) - 1; }

    std::vector<Ref<MissionBase>> missionSequence;
    int Index = 0; ///< of the running mission; in a scene file, of the first one
    DonePanelType donePanelType = DonePanelType::WellDone; ///< for a game that shows a panel at its end

private:
    Steps DelayAfterLastMission();

    KOZ::Scenes nextScene = KOZ::Scenes::MainMenu;
    bool useDonePanel = true;
    float delayAfterLastMission = 0; // s
};

/// Plays some of its missions several times over, then goes on with the rest and leaves the scene.
class MissionControllerLooped : public MissionController {
public:
    int LoopsCount() const { return loopsCount; }
    int CompletedLoopsCount() const { return completedLoopsCount; }

    bool NeedLoop() const { return completedLoopsCount < loopsCount; }
    /// When the mission of that index ends: whether a pass is counted, and whether the loop begins again.
    bool NeedEnterLoop(int index) const { return NeedLoop() && index == loopEnterIndex; }
    bool NeedRestartLoop(int index) const { return NeedLoop() && index == loopExitIndex; }

    /// The loop is played to its end, but not again.
    void SoftExitFromLoop() { completedLoopsCount = loopsCount + 1; }
    /// After the running mission the one behind the loop follows.
    void ExitFromLoop();
    /// The running mission ends as well.
    void HardExitFromLoop();

    FIELDS(loopEnterIndex, loopExitIndex, loopsCount)

protected:
    void OnMissionEnd(MissionBase& mission) override;
    void NextMission() override;

private:
    int loopEnterIndex = 0, loopExitIndex = 0; ///< the loop's first and last mission
    int loopsCount = 0;
    int completedLoopsCount = 0;
};

} // namespace Additions::Missions
