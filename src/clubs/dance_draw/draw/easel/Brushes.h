#pragma once

#include "clubs/dance_draw/draw/paint/PaintingProcessController.h"
#include "engine/draw/Animator.h"
#include "location/life/things/held/HeldItem.h"

namespace Location::DrawClub {

/// The brush that a finger drags over the canvas, or gives to a doll. Its tip is a child with the tag
/// "WorkSpace", whose collider is on only while it is dragged.
class PaintingBrushActivity : public HeldItem {
public:
    Event<> startMovement, stopMovement;

    void OnDragStart() override;
    void OnDragEnd() override;
    void Action(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;

private:
    void ShowAsDragged(bool isDragged);
};

/// The point at which paint appears while a doll stands at the easel. Its clips "Play" and "Idle" move it.
class DollTransparentBrush : public Component {
public:
    Event<> startMovement;

    void PlayBrush(bool play);

protected:
    void OnFrame() override;

private:
    Ref<PaintingProcessController> paintingProcessController;
    Ref<Engine::Animator> animator;
    FIELDS(paintingProcessController, animator)

    bool paintingStarted = false;
    Stroke stroke;
};

} // namespace Location::DrawClub
