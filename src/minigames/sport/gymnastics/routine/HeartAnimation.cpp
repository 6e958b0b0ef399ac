#include "minigames/sport/gymnastics/routine/HeartAnimation.h"

#include "engine/tween/Timeline.h"
#include "metagame/Names.h"
#include "minigames/sport/gymnastics/routine/UISlider.h"

namespace SportClub::Gymnastics {

COMPONENT(HeartAnimation, Component)

void HeartAnimation::OnShown() {
    createMovementItemsHandler->AddScore.Add(
        &links, [this](Vec3 position, int count) { OnAnimate(position, count); });
}

void HeartAnimation::OnAnimate(Vec3 position, int count) {
    ActivateAnimation(count, position, slider->GetHandlerPosition());
}

void HeartAnimation::ActivateAnimation(int count, Vec3 start, Vec3 finish) {
    const float takeOff = delayBetweenItems + dropDuration;
    const Engine::Timeline flight(this);
    flight.Call(this, [this] { OnAnimationStart.Raise(); });
    for (int made = 0; made < count; ++made) {
        const Ref<Transform> heart = resourceItemFactory->GetItem();
        heart->SetPosition(start);
        const Vec2 aside = Random::InDisc() * dropRadius;
        const Vec3 drop = start + Vec3{aside.x, aside.y, 0};
        flight.At(delayBetweenItems, Tween::Scale(heart, 1, scaleDuration))
            .At(delayBetweenItems, Tween::Move(heart, drop, dropDuration))
            .At(takeOff, Tween::Follow(heart, {.points = {drop, finish}}, pathDuration).Ease(Ease::InSine))
            .CallAt(takeOff + pathDuration, this, [this] { slider->AddValue(); })
            .Call(this, [heart] { heart->object->SetActive(false); });
    }
    flight.Call(this, [this] { OnAnimationComplete.Raise(); });
    flight.Then(this, [] { AudioController::PlaySound("stars sound", KOZ::StreamGroup::FX, medalVolume); });
}

} // namespace SportClub::Gymnastics
