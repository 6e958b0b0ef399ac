#pragma once

#include "clubs/dance_draw/draw/AShelvedItem.h"
#include "location/core/Places.h"

namespace Location::DrawClub {

class CoilController : public AStartTakerInializator {
public:
    Color GetColor() const { return coilColor; }

private:
    Color coilColor; ///< of what is printed from it
    FIELDS(coilColor)
};

/// A coil of plastic. Pushed out of the printer by another one, it flies to its shelf. One without a shelf
/// stays where it is dropped.
class CoilActivity : public AShelvedItem {
public:
    void BackOnStart() override;
    void BreakAction(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;
    void OnStarted() override;

private:
    Ref<CoilController> controller;
    FIELDS(controller)
};

/// A toy that goes from its shelf into dolls' hands and onto tables.
class DollToyActivity : public ShelfItem {
protected:
    const ItemRules& Rules() const override;
};

/// A printed figure, or its design on the carousel.
class PrinterFigureController : public AStartTakerInializator {
public:
    Event<> reposition; ///< it was put into a basket or a cupboard
    Ref<Engine::SpriteRenderer> SpriteRenderer;

    void OnReposition() { reposition.Raise(); }

protected:
    void OnCreated() override { SpriteRenderer = Get<Engine::SpriteRenderer>(); }
};

/// A printed figure. Its home is the printer, and then the basket or cupboard where it was put last.
class PrinterFigureActivity : public ShelfItem {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;
    void OnStarted() override;

private:
    void MoveHouse(ActivityTaker& place);

    Ref<PrinterFigureController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
