#pragma once

#include "clubs/dance_draw/draw/bottles/IBottleController.h"
#include "clubs/dance_draw/draw/spray/PaintingSpray.h"

namespace Location::DrawClub {

/// Gives the spray the colour of the bottle that is in it; white without one.
class PaintingMachineController : public Component {
public:
    /// Only the paint in its bottle may be see-through.
    void SetColor(Color color);
    void ShowBottle(bool show) { bottle->SetActive(show); }
    void HintOn(bool on) { hint->SetActive(on); }

private:
    Ref<PaintingSprayController> sprayController;
    Ref<Engine::SpriteRenderer> liquidInBottleSpriteRenderer, liquidSpriteRenderer;
    Ref<Object> bottle;
    Ref<Object> hint; ///< shown while a bottle that the player has filled is dragged
    FIELDS(sprayController, liquidInBottleSpriteRenderer, liquidSpriteRenderer, bottle, hint)
};

/// The machine's slot for a bottle.
class PaintingMachineTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<PaintingMachineController> controller;
    FIELDS(controller)

    Connections links;
};

/// The paint of a bottle that never runs out.
class PaintingBottleController : public Component, public IBottleController {
public:
    Color PaintColor() const override { return paintColor; }
    bool IsFull() const override { return true; }

private:
    Color paintColor;
    FIELDS(paintColor)
};

/// That bottle. In the machine it is seen as the machine's; the mixer's boxes send it back at once.
class PaintingBottleActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::DrawClub
