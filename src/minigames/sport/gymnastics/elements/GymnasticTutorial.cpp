#include "minigames/sport/gymnastics/elements/GymnasticTutorial.h"

#include "metagame/finger_hints/FingerManager.h"

namespace SportClub::Gymnastics {

using namespace Game::Tutorial;

COMPONENT(GymnasticTutorial, Component)

constexpr float swipeTime = 1;     // s
constexpr float restAtGoal = 0.4f; // s; who copies the hand must see how far the way goes

static void Teach(TutorialBase& lesson, Step step) {
    lesson.Stop();
    lesson.steps = {std::move(step)};
    lesson.ResetTutorial();
}

void GymnasticTutorial::OnCreated() {
    if (!finger) finger = KOZ_Tutorials::FingerManager::GetAvaliableFinger();
    for (const auto& lesson : {spawnItem, clickItem, swipeItem}) lesson->SetFinger(finger);
    hint->Choose = [this] { return newest; };
}

/// Whoever taps what must be dragged would wait for the hand for ever. A small child's tap is long, and
/// slides.
void GymnasticTutorial::OnFrame() {
    namespace FirstFinger = Engine::FirstFinger;
    if (FirstFinger::HasSlipped()) hint->Insist(false);
    const bool isTaught =
        std::ranges::any_of(std::array{spawnItem, clickItem, swipeItem}, &TutorialBase::InStep);
    if (newest.to && !isTaught && FirstFinger::IsLifted() && !FirstFinger::HasSlipped()) hint->CountVainTry();
}

void GymnasticTutorial::Ask(IdleHint::Move move) {
    newest = std::move(move);
    hint->Insist(false);
}

void GymnasticTutorial::SetOffer(Ref<Transform> apparatus) {
    Ask({std::move(apparatus), doll, "variduv_38"});
    hint->SetEnabled(true); // the countdown before the first one was no idleness
}

void GymnasticTutorial::SetClickItemPosition(Ref<Transform> target) {
    Ask({target, nullptr, "variduv_39"});
    Teach(*clickItem, TutorialBase::CreateClickStep(std::move(target), 0));
}

void GymnasticTutorial::SetSwipeItemPosition(Ref<Transform> first, Ref<Transform> second) {
    Ask({first, second, "variduv_39"});
    Step swipe = TutorialBase::CreateDragStep(std::move(first), std::move(second), 0, swipeTime);
    swipe.Animation = FingerAnimations::Idle;
    swipe.TimeToRest = restAtGoal;
    Teach(*swipeItem, std::move(swipe));
}

} // namespace SportClub::Gymnastics
