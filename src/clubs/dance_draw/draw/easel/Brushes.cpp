#include "clubs/dance_draw/draw/easel/Brushes.h"

#include "location/core/doll/IsDoll.h"
#include "location/life/states/ItemForms.h"

namespace Location::DrawClub {

COMPONENT(PaintingBrushActivity, HeldItem)
COMPONENT(DollTransparentBrush, Component, PlayBrush)

constexpr float handleGrip = 0.9f; // units behind the pivot, where a doll holds it

// ---- the player's ----

const ItemRules& PaintingBrushActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang}, {GoHome, BackRotation, ColliderOn, Show}},
                 {{}, {Hang}, {GoHome}}}};
    return rules;
}

void PaintingBrushActivity::ShowAsDragged(bool isDragged) {
    EnableAllColliders(*object, isDragged);
    EnableCollider(!isDragged);
    (isDragged ? startMovement : stopMovement).Raise();
}

void PaintingBrushActivity::OnDragStart() {
    HeldItem::OnDragStart();
    if (isThisObject) ShowAsDragged(true);
}

void PaintingBrushActivity::OnDragEnd() {
    if (!isThisObject) return;
    ShowAsDragged(false);
    HeldItem::OnDragEnd();
}

void PaintingBrushActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (!IsDoll(place)) return;
    SetRotation({0, 180, 0});
    transform->SetLocalPosition({-handleGrip, 0});
    ChangeHitPriority(overTheDoll);
}

// ---- the doll's ----

void DollTransparentBrush::PlayBrush(bool play) {
    if (std::exchange(paintingStarted, play) == play) return;
    stroke.Lift();
    if (play) startMovement.Raise();
    animator->Trigger(play ? "Play" : "Idle");
}

void DollTransparentBrush::OnFrame() {
    if (!paintingStarted) return;
    for (const Vec2 place : stroke.MoveTo(transform->Position(), brushStep))
        paintingProcessController->DollPaintingProcess(place);
}

} // namespace Location::DrawClub
