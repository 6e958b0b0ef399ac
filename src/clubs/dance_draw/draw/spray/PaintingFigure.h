#pragma once

#include "clubs/dance_draw/draw/AShelvedItem.h"
#include "clubs/dance_draw/draw/spray/PaintingProcess.h"
#include "location/core/Places.h"

namespace Location::DrawClub {

/// What the spray and the table do to a figure.
class PaintingFigureController : public AStartTakerInializator {
public:
    /// No finger takes it while it is sprayed.
    void ActivatePainting(bool activate);
    bool IsPainting() const { return paintingProcess->IsPainting(); }
    void SetColor(Color color) { paintingProcess->SetColor(color); }
    void SetBounds() { paintingProcess->SetBoundsPositions(); }
    void FinishColor() { paintingProcess->FinishColor(); }
    void Colored(float time) { paintingProcess->Colored(time); }
    void BreakColored() { paintingProcess->BreakColored(); }

private:
    Ref<PaintingProcess> paintingProcess;
    FIELDS(paintingProcess)
};

/// A figure to paint. Pushed off the table by another one, it flies to its shelf.
class PaintingFigureActivity : public AShelvedItem {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;

protected:
    const ItemRules& Rules() const override;
    void OnStarted() override;

private:
    Ref<PaintingFigureController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
