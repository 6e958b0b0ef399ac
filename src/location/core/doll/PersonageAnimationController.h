#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "framework/audio/AudioHandler.h"
#include "location/core/doll/PersonageAnimations.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// Chooses what the doll's body plays. Each request ends the one before. Movements that her body lacks are
/// passed over: then she goes on with what she plays.
class PersonageAnimationController : public Component {
public:
    using Names = std::vector<std::string>;

    Ref<PersonageController> personageController;

    // ---- moods that go on, in changing movements ----

    /// CHAIR means the seat on which she is.
    void SetIdleAnimation(PersonagePosition position, TakerType chair = TakerType::CHAIR);
    /// As she stands or sits now.
    void SetIdleAnimation();
    void SetWalkAnimation();
    void SetRunAnimation();
    /// Hanging from a finger that pulls her to one side (-1 or 1 on the screen) or holds her still (0).
    void SetDragAnimation(int pull);

    // ---- movements of a kind, by their place in its row ----

    void PropsOneAnimation(MoveKind kind, int index, bool loop,
                           PersonagePosition position = PersonagePosition::STAY);
    /// Once, then an idle.
    void PropsTransitionToIdleAnimation(MoveKind kind, int index,
                                        PersonagePosition position = PersonagePosition::STAY,
                                        TakerType chair = TakerType::CHAIR);
    /// One once, then another for good.
    void PropsTransitionFromToAnimation(ActivityType kind, int from, int to,
                                        PersonagePosition position = PersonagePosition::STAY);
    /// All of the row in turn, in an order that is drawn once.
    void PropsCycleAnimation(MoveKind kind, PersonagePosition position = PersonagePosition::STAY);
    void PropsCycleAnimationByIndexes(ActivityType kind, const std::vector<int>& indexes,
                                      PersonagePosition position = PersonagePosition::STAY);
    /// Once; gives how many seconds it takes.
    float PropAnimation(ActivityType kind, int index);

    /// Seconds that what plays now takes.
    float GetAnimationDuration() const;

    // ---- what she rides, remembered while a finger carries her ----

    void TakeLastIdleAnimation();
    void SetLastIdleAnimation();
    void ResetLastIdleAnimation() { lastIdleAnimationName.clear(); }

    /// What plays now is seen as it is, not on its way from the move before.
    void EndTransition();
    /// Nothing new comes; what plays goes on.
    void StopAllAnimCoroutines();

protected:
    void OnFieldsSet() override;
    void OnLateFrame() override;

private:
    bool IsAnimationsExist(std::string_view name) const;
    /// Unless it plays already.
    void PlayOnce(const std::string& name, bool loop);
    void Cycle(Names names, bool randomize);
    void Transition(std::string from, std::string to);
    Names IdlesFor(PersonagePosition position, TakerType chair) const;
    TakerType SeatFor(TakerType chair) const;
    void SetRandomAnimation(const Names& names);
    void StartStepsSound(ActionsTypes kind);
    void FitSteps();

    Steps AnimsCircleTrack(Names names, bool randomize);
    Steps PlayAnimationsTransition(std::string from, std::string to);

    Ref<Engine::SkeletonPlayer> animator;
    KOZ::AudioHandler stepsSound; ///< while she walks or runs
    bool isWalking = false;
    Vec2 stepsFrom;  ///< where she was a frame ago
    float pace = 0;  ///< units/s
    Running running; ///< a cycle or a transition
    std::string lastAnimationName, lastIdleAnimationName;
};

} // namespace Location
