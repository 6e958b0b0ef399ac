#pragma once

#include "clubs/dance_draw/APerformancePlace.h"
#include "clubs/dance_draw/draw/easel/Brushes.h"
#include "clubs/dance_draw/draw/spray/PaintingSpray.h"

namespace Location::DrawClub {

/// A place where one doll draws for a while, and then is glad. It stands on one object with its
/// DrawingPlaceTaker.
class ADrawingPlace : public APerformancePlace {
public:
    void FinalActions() override;

protected:
    using APerformancePlace::APerformancePlace;
};

class DrawingPlaceTaker : public GamePlaceTaker {
public:
    void Action(Activity& target) override;
};

/// The easel. She paints for as long as her movement takes.
class BrushDrawingPlaceController : public ADrawingPlace {
public:
    BrushDrawingPlaceController() : ADrawingPlace(ActivityType::PAINTING_BRUSH) {}

protected:
    void Perform(PersonageController& player) override;
    float Duration(const PersonageController& player, bool isWished) const override;
    void ResetGame() override { dollBrush->PlayBrush(false); }

private:
    Ref<DollTransparentBrush> dollBrush;
    FIELDS(dollBrush)
};

/// The desk. She draws seated: her slot is the seat.
class PencilDrawingPlaceController : public ADrawingPlace {
public:
    PencilDrawingPlaceController() : ADrawingPlace(ActivityType::PAPER_PENCIL) {}

protected:
    void Perform(PersonageController& player) override;
};

/// Before the painting table. Whoever gets the spray comes here at once.
class SprayDrawingPlaceController : public ADrawingPlace {
public:
    SprayDrawingPlaceController() : ADrawingPlace(ActivityType::PAINTING_SPRAY) {}

protected:
    void Perform(PersonageController& player) override;
    void ResetGame() override;

private:
    Ref<PaintingSprayController> paintingSprayController;
    FIELDS(paintingSprayController)
};

} // namespace Location::DrawClub
