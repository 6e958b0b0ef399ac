#pragma once

#include "clubs/dance_draw/draw/bottles/IBottleController.h"
#include "engine/draw/SpriteRenderer.h"
#include "location/life/things/held/HeldItem.h"

namespace Location::DrawClub {

/// The paint in a bottle that can be filled again and again.
class EmptyBottleController : public Component, public IBottleController {
public:
    /// White at first; it stays when the paint is poured out.
    Color PaintColor() const override { return paintColor; }
    bool IsFull() const override { return isFull; }

    void SetLiquidColor(Color color);
    /// It counts as full, or empty, at once; the level follows.
    void FillLiquid() { SetFull(true); }
    void PourLiquid() { SetFull(false); }
    /// The level stays where it is.
    void StopLiquid();

private:
    void SetFull(bool full);

    Ref<Engine::SpriteRenderer> liquidSpriteRenderer;
    Ref<Transform> liquid; ///< its scale in y is the level, 0 to 1
    Color paintColor;
    bool isFull = false;
    FIELDS(liquidSpriteRenderer, liquid)
};

/// That bottle in the hand: it is filled under a tap, colours the mixer's boxes, and is poured into the
/// painting machine.
class EmptyBottleActivity : public HeldItem {
public:
    static inline Event<bool> startBottleDrag; ///< tells whether it is full
    static inline Event<> endBottleDrag;

    void Action(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;

protected:
    const ItemRules& Rules() const override;

private:
    Ref<EmptyBottleController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
