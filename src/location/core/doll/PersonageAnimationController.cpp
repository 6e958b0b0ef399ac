#include "location/core/doll/PersonageAnimationController.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonageAnimationController::SetIdleAnimation(PersonagePosition position, TakerType chair) {
    ::Location::NotBuilt();
}
void PersonageAnimationController::SetIdleAnimation() { ::Location::NotBuilt(); }
void PersonageAnimationController::SetWalkAnimation() { ::Location::NotBuilt(); }
void PersonageAnimationController::SetRunAnimation() { ::Location::NotBuilt(); }
void PersonageAnimationController::SetDragAnimation(int pull) { ::Location::NotBuilt(); }
void PersonageAnimationController::PropsOneAnimation(MoveKind kind, int index, bool loop,
                                                     PersonagePosition position) {
    ::Location::NotBuilt();
}
void PersonageAnimationController::PropsTransitionToIdleAnimation(MoveKind kind, int index,
                                                                  PersonagePosition position,
                                                                  TakerType chair) {
    ::Location::NotBuilt();
}
void PersonageAnimationController::PropsTransitionFromToAnimation(ActivityType kind, int from, int to,
                                                                  PersonagePosition position) {
    ::Location::NotBuilt();
}
void PersonageAnimationController::PropsCycleAnimation(MoveKind kind, PersonagePosition position) {
    ::Location::NotBuilt();
}
void PersonageAnimationController::PropsCycleAnimationByIndexes(ActivityType kind,
                                                                const std::vector<int>& indexes,
                                                                PersonagePosition position) {
    ::Location::NotBuilt();
}
float PersonageAnimationController::PropAnimation(ActivityType kind, int index) { ::Location::NotBuilt(); }
float PersonageAnimationController::GetAnimationDuration() const { ::Location::NotBuilt(); }
void PersonageAnimationController::TakeLastIdleAnimation() { ::Location::NotBuilt(); }
void PersonageAnimationController::SetLastIdleAnimation() { ::Location::NotBuilt(); }
void PersonageAnimationController::StopAllAnimCoroutines() { ::Location::NotBuilt(); }
void PersonageAnimationController::OnFieldsSet() { ::Location::NotBuilt(); }
bool PersonageAnimationController::IsAnimationsExist(std::string_view name) const { ::Location::NotBuilt(); }
void PersonageAnimationController::Cycle(Names names, bool randomize) { ::Location::NotBuilt(); }
void PersonageAnimationController::Transition(std::string_view from, std::string to) {
    ::Location::NotBuilt();
}
auto PersonageAnimationController::GetIdleAnimationToTransition(PersonagePosition position,
                                                                TakerType chair) const -> std::string {
    ::Location::NotBuilt();
}
auto PersonageAnimationController::SeatFor(TakerType chair) const -> TakerType { ::Location::NotBuilt(); }
void PersonageAnimationController::SetRandomAnimation(const Names& names) { ::Location::NotBuilt(); }
void PersonageAnimationController::StartStepsSound(ActionsTypes kind) { ::Location::NotBuilt(); }
Steps PersonageAnimationController::AnimsCircleTrack(Names names, bool randomize) { ::Location::NotBuilt(); }
Steps PersonageAnimationController::PlayAnimationsTransition(std::string from, std::string to) {
    ::Location::NotBuilt();
}

} // namespace Location
