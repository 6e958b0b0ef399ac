#include "minigames/sport/gymnastics/elements/ClickItem.h"

#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"

namespace SportClub::Gymnastics {

COMPONENT(ClickItem, Component)

constexpr float shortestGrowth = 0.1f;   // s; a quicker ring is there at once
constexpr float pauseAfterGrowth = 0.1f; // s

void ClickItem::Initialize(Ref<Engine::Sprite> active, Ref<Engine::Sprite> defaultSprite) {
    Get<Engine::SpriteRenderer>()->SetSprite(std::move(defaultSprite));
    activeSprite->SetSprite(std::move(active));
}

void ClickItem::ClickStartLogic() {
    const Vec3 grown{scaleTo.x, scaleTo.y, 1};
    const Engine::Timeline life(this);
    if (scaleTime > shortestGrowth) {
        life.Add(Engine::Tween::Scale(circle->transform, grown, scaleTime))
            .Gap(pauseAfterGrowth)
            .Call(this, &ClickItem::BecomeCatchable);
    } else {
        circle->transform->SetScale(grown);
        BecomeCatchable();
    }
    mySequence = life.Add(Engine::LookTween::Fill(circle, 0, waitForClickTime).Ease(Engine::Ease::Linear))
                     .Then(this, &ClickItem::OnHide);
}

void ClickItem::BecomeCatchable() {
    activeSprite->object->SetActive(true);
    CanClick.Raise(transform->Position());
    canTap = true;
}

void ClickItem::OnHide() {
    if (!std::exchange(canTap, false)) return;
    FailClick.Raise(transform->Position());
    object->SetActive(false);
}

void ClickItem::OnPointerPressed() {
    if (!IsShown()) return; // a second finger in the same frame
    // Not completed: after an early tap it would become catchable and be missed again, with two successors.
    mySequence.Kill();
    if (std::exchange(canTap, false))
        SuccessfulClick.Raise(transform->Position(), 1);
    else
        FailClick.Raise(transform->Position());
    object->SetActive(false);
}

} // namespace SportClub::Gymnastics
