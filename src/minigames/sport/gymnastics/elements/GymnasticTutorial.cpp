#include "minigames/sport/gymnastics/elements/GymnasticTutorial.h"

#include "metagame/finger_hints/FingerManager.h"

namespace SportClub::Gymnastics {

using namespace Game::Tutorial;

COMPONENT(GymnasticTutorial, Component)

constexpr float swipeTime = 1; // s

static void Teach(TutorialBase& lesson, Step step) {
    lesson.Stop();
    lesson.steps = {std::move(step)};
    lesson.ResetTutorial();
}

void GymnasticTutorial::OnCreated() {
    if (!finger) finger = KOZ_Tutorials::FingerManager::GetAvaliableFinger();
    for (const auto& lesson : {spawnItem, clickItem, swipeItem}) lesson->SetFinger(finger);
}

void GymnasticTutorial::SetClickItemPosition(Ref<Transform> target) {
    Teach(*clickItem, TutorialBase::CreateClickStep(std::move(target), 0));
}

void GymnasticTutorial::SetSwipeItemPosition(Ref<Transform> first, Ref<Transform> second) {
    Step swipe = TutorialBase::CreateDragStep(std::move(first), std::move(second), 0, swipeTime);
    swipe.Animation = FingerAnimations::Idle;
    Teach(*swipeItem, std::move(swipe));
}

} // namespace SportClub::Gymnastics
