#include "minigames/dance_music/music_video/catalogue/Slots.h"

#include "engine/tween/LookTween.h"

namespace RurerEdar::MusicVideo {

COMPONENT(Slot, Component)
COMPONENT(DollSlot, Component)

constexpr Color outlineColor{1, 1, 1, 0.6f};
constexpr float pulseTime = 0.5f; // s, each way

static bool IsBroughtTo(const Transform& place, const UIBase& cell, float reach) {
    return cell.IsHeldStill() &&
           Distance(Vec2(cell.MovableObject()->Position()), Vec2(place.Position())) < reach;
}

void Slot::Check(Ref<UIElement> cell, bool inTutorial) {
    if (Reserved() || (hideInTutorial && inTutorial)) return;
    HideOutline();
    element = cell && CheckNeedId(cell->ID()) ? cell : nullptr;
    if (element) ShowOutline(element->GetElement());
}

void Slot::ShowOutline(const Element& thing) {
    const Transform& resting = *thing.original->object->Find("Off")->transform;
    const float size = thing.original->transform->Scale().y;
    spriteRenderer->transform->SetLocalPosition(resting.LocalPosition() * size);
    spriteRenderer->transform->SetScale(resting.Scale() * size);
    spriteRenderer->SetSprite(thing.sprite);
    spriteRenderer->SetEnabled(true);
    animationTween =
        Engine::LookTween::Fade(spriteRenderer, 0, pulseTime).Ease(Engine::Ease::InOutQuart).BackAndForth();
}

void Slot::OnFrame() {
    if (element && IsBroughtTo(*transform, *element, offset)) Reserve();
}

void Slot::Reserve() {
    taken = element->ID();
    HideOutline();
    std::exchange(element, nullptr)->InPosition(transform->Position());
}

void Slot::HideOutline() {
    animationTween.Kill();
    spriteRenderer->SetColor(outlineColor);
    spriteRenderer->SetEnabled(false);
}

void DollSlot::Check(Ref<UIDoll> cell, bool inTutorial) {
    if (inTutorial && (hideInTutorial || Reserved())) return;
    doll = cell;
    spriteRenderer->SetEnabled(cell && !Reserved());
}

void DollSlot::OnFrame() {
    if (IsWaiting() && IsBroughtTo(*positionPosition, *doll, offset)) Reserve();
}

void DollSlot::Reserve() {
    const Ref<UIDoll> cell = std::exchange(doll, nullptr);
    if (Reserved()) RemoveDoll.Raise(character);
    character = cell->GetDoll().character;
    spriteRenderer->SetEnabled(false);
    cell->SetOrder(order);
    cell->InPosition(transform->Position());
}

} // namespace RurerEdar::MusicVideo
