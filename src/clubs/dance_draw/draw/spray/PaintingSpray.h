#pragma once

#include "clubs/dance_draw/draw/spray/PaintingFigure.h"
#include "engine/draw/Particles.h"
#include "location/sounds/LoopSound.h"

namespace Location::DrawClub {

/// Sprays the machine's colour at the figure on the table.
class PaintingSprayController : public Component {
public:
    Color TargetColor() const { return targetColor; }
    void SetTargetColor(Color color);
    /// None: the table is empty.
    void SetTargetFigure(Ref<PaintingFigureController> figure) { targetFigure = figure; }
    void ActivatePainting(bool activate);

    /// Where a doll stands to spray.
    Ref<ActivityTaker> PlaceTaker() const { return placeTaker; }
    /// The figure on the table takes on the spray's colour in so many seconds.
    void AutoColoredTargetFigure(float time);
    void BreakAutoColoredTaretFigure();

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< without it, it is silent
    Ref<Engine::Particles> sprayParticle;
    Ref<ActivityTaker> placeTaker;
    FIELDS(distanceSoundVolumeController, sprayParticle, placeTaker)

    Ref<PaintingFigureController> targetFigure;
    Color targetColor;
    LoopSound hissing;
};

/// The spray. It works while a finger or a doll holds it.
class PaintingSprayActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;

protected:
    const ItemRules& Rules() const override;

private:
    Ref<PaintingSprayController> controller;
    FIELDS(controller)
};

/// Holds the figure that is painted.
class PaintingTableTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<PaintingSprayController> sprayController;
    Ref<ActivityTaker> sprayPaintingPlaceTaker; ///< where a doll sprays
    FIELDS(sprayController, sprayPaintingPlaceTaker)
};

} // namespace Location::DrawClub
