#include "location/core/doll/PersonageAnimationController.h"

#include "framework/Utils.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using enum ActivityType;
using Names = PersonageAnimationController::Names;

COMPONENT(PersonageAnimationController, Component)

constexpr float breath = 2;                               // s that a movement without a length is shown
constexpr float walkPace = 1.64f;                         // units/s at scale 1 for which the walk is drawn
constexpr float slowestSteps = 0.5f, fastestSteps = 2.5f; // as parts of that
constexpr float paceMemory = 0.1f;                        // s over which her pace is taken

void PersonageAnimationController::OnFieldsSet() { animator = GetBelow<Engine::SkeletonPlayer>(true); }

bool PersonageAnimationController::IsAnimationsExist(std::string_view name) const {
    return animator->GetRig().FindAnimation(name) != nullptr;
}

float PersonageAnimationController::GetAnimationDuration() const {
    const auto current = animator->GetAnimations().Current(0);
    return current ? current->Duration() : 0;
}

static Names ToNames(PersonageAnimations::Row row) { return {row.begin(), row.end()}; }

void PersonageAnimationController::PlayOnce(const std::string& name, bool loop) {
    if (IsAnimationsExist(name) && animator->Playing() != name) animator->Play(name, loop);
}

void PersonageAnimationController::StopAllAnimCoroutines() {
    Engine::Stop(std::exchange(running, nullptr));
    isWalking = false;
    if (!stepsSound) return;
    personageController->distanceSoundVolumeController->RemoveSound(stepsSound);
    LocationSounds::StopSound(std::exchange(stepsSound, {}));
}

void PersonageAnimationController::EndTransition() {
    if (const auto current = animator->GetAnimations().Current(0)) current->mix = 0;
}

// ---- one after the other ----

void PersonageAnimationController::Cycle(Names names, bool randomize) {
    std::erase_if(names, [this](const auto& name) { return !IsAnimationsExist(name); });
    if (names.size() == 1)
        PlayOnce(names.front(), true);
    else if (!names.empty())
        Start(running, AnimsCircleTrack(std::move(names), randomize));
}

Steps PersonageAnimationController::AnimsCircleTrack(Names names, bool randomize) {
    for (size_t next = 0;; next = (next + 1) % names.size()) {
        if (randomize)
            SetRandomAnimation(names);
        else
            animator->Play(names[next], true);
        const float seconds = GetAnimationDuration();
        co_await Seconds(seconds > 0 ? seconds : breath);
    }
}

/// Of three or more never the same twice in a row.
void PersonageAnimationController::SetRandomAnimation(const Names& names) {
    const std::string playing = animator->Playing();
    const std::string* drawn;
    do drawn = &KOZ::Utils::GetRandomElement(names);
    while (names.size() > 2 && (*drawn == playing || *drawn == lastAnimationName));
    lastAnimationName = *drawn;
    PlayOnce(*drawn, true);
}

void PersonageAnimationController::Transition(std::string from, std::string to) {
    if (!IsAnimationsExist(from) || !IsAnimationsExist(to)) return;
    if (const auto playing = animator->Playing(); playing.empty() || playing == from)
        animator->Play(to, true);
    else
        Start(running, PlayAnimationsTransition(std::move(from), std::move(to)));
}

Steps PersonageAnimationController::PlayAnimationsTransition(std::string from, std::string to) {
    animator->Play(from, false);
    co_await Seconds(GetAnimationDuration());
    animator->Play(to, true);
}

// ---- moods ----

/// Seats without movements of their own are sat on like chairs.
TakerType PersonageAnimationController::SeatFor(TakerType chair) const {
    const auto& place = personageController->activityComponent->currentTaker;
    if (chair == TakerType::CHAIR && place && place->IsSeat()) chair = place->takerType;
    return PersonageAnimations::Get(chair).empty() ? TakerType::CHAIR : chair;
}

Names PersonageAnimationController::IdlesFor(PersonagePosition position, TakerType chair) const {
    const PersonageController& doll = *personageController;
    if (position == PersonagePosition::SIT)
        return ToNames(doll.isHasBackgroundActivity
                           ? PersonageAnimations::Get(ActionsTypes::SIT_IDLE_WITH_BACKGROUND_ITEM)
                           : PersonageAnimations::Get(SeatFor(chair)));
    return ToNames(PersonageAnimations::Get(doll.isHasBackgroundActivity
                                                ? ActionsTypes::IDLE_WITH_BACKGROUND_ITEM
                                            : doll.isNeedLifeBuoy ? ActionsTypes::IDLE_WITH_LIFEBUOY
                                                                  : ActionsTypes::IDLE));
}

void PersonageAnimationController::SetIdleAnimation(PersonagePosition position, TakerType chair) {
    StopAllAnimCoroutines();
    Cycle(IdlesFor(position, chair), true);
}

void PersonageAnimationController::SetIdleAnimation() {
    SetIdleAnimation(personageController->currentPosition);
}

void PersonageAnimationController::SetWalkAnimation() {
    StopAllAnimCoroutines();
    Cycle(ToNames(PersonageAnimations::Get(
              personageController->isNeedLifeBuoy ? ActionsTypes::WALK_WITH_LIFEBUOY : ActionsTypes::WALK)),
          true);
    StartStepsSound(ActionsTypes::WALK);
    isWalking = true;
    stepsFrom = transform->Position();
}

void PersonageAnimationController::OnLateFrame() {
    if (isWalking) FitSteps();
}

/// Whatever moves her, her feet don't slide.
void PersonageAnimationController::FitSteps() {
    const float seconds = Engine::Time::Delta();
    if (seconds <= 0) return;
    const Vec2 at = transform->Position();
    pace = Engine::Mix(pace, Distance(std::exchange(stepsFrom, at), at) / seconds, seconds / paceMemory);
    if (const auto steps = animator->GetAnimations().Current(0))
        steps->timeScale =
            std::clamp(pace / (walkPace * transform->WorldScale().y), slowestSteps, fastestSteps);
}

void PersonageAnimationController::SetRunAnimation() {
    StopAllAnimCoroutines();
    Cycle(ToNames(PersonageAnimations::Get(ActionsTypes::RUN)), true);
    StartStepsSound(ActionsTypes::RUN);
}

/// Silent until the distance to the camera says how loud it is.
void PersonageAnimationController::StartStepsSound(ActionsTypes kind) {
    stepsSound = LocationSounds::PlayActionSound(kind, 0, true, true, 0);
    personageController->distanceSoundVolumeController->AddSound(stepsSound);
}

void PersonageAnimationController::SetDragAnimation(int pull) {
    StopAllAnimCoroutines();
    PlayOnce(std::string(pull < 0   ? PersonageAnimations::dragToLeft
                         : pull > 0 ? PersonageAnimations::dragToRight
                                    : PersonageAnimations::dragStay),
             true);
}

// ---- movements of a kind ----

void PersonageAnimationController::PropsOneAnimation(MoveKind kind, int index, bool loop,
                                                     PersonagePosition position) {
    StopAllAnimCoroutines();
    PlayOnce(std::string(PersonageAnimations::Get(kind, index, position)), loop);
}

void PersonageAnimationController::PropsTransitionToIdleAnimation(MoveKind kind, int index,
                                                                  PersonagePosition position,
                                                                  TakerType chair) {
    StopAllAnimCoroutines();
    const Names idles = IdlesFor(position, chair);
    Transition(std::string(PersonageAnimations::Get(kind, index, position)),
               KOZ::Utils::GetRandomElement(idles));
}

void PersonageAnimationController::PropsTransitionFromToAnimation(ActivityType kind, int from, int to,
                                                                  PersonagePosition position) {
    StopAllAnimCoroutines();
    Transition(std::string(PersonageAnimations::Get(kind, from, position)),
               std::string(PersonageAnimations::Get(kind, to, position)));
}

void PersonageAnimationController::PropsCycleAnimation(MoveKind kind, PersonagePosition position) {
    StopAllAnimCoroutines();
    Cycle(KOZ::Utils::Shuffle(ToNames(PersonageAnimations::Get(kind, position))), false);
}

void PersonageAnimationController::PropsCycleAnimationByIndexes(ActivityType kind,
                                                                const std::vector<int>& indexes,
                                                                PersonagePosition position) {
    StopAllAnimCoroutines();
    Names names;
    for (const int index : indexes) names.emplace_back(PersonageAnimations::Get(kind, index, position));
    Cycle(KOZ::Utils::Shuffle(std::move(names)), false);
}

float PersonageAnimationController::PropAnimation(ActivityType kind, int index) {
    StopAllAnimCoroutines();
    animator->Play(PersonageAnimations::Get(kind, index), false);
    return GetAnimationDuration();
}

// ---- what she rides ----

void PersonageAnimationController::TakeLastIdleAnimation() {
    static const std::pair<ActivityType, int> rides[] = {{SKATE_BOARD, 0}, {SKATE_BOARD, 1}, {SCOOTER, 0},
                                                         {SCOOTER, 1},     {SERF_BOARD, 0},  {SUB_BOARD, 0}};
    const std::string playing = animator->Playing();
    for (const auto& [kind, index] : rides)
        if (playing == PersonageAnimations::Get(kind, index)) lastIdleAnimationName = playing;
}

void PersonageAnimationController::SetLastIdleAnimation() {
    if (lastIdleAnimationName.empty()) return SetIdleAnimation();
    StopAllAnimCoroutines();
    animator->Play(std::exchange(lastIdleAnimationName, {}), true);
}

} // namespace Location
