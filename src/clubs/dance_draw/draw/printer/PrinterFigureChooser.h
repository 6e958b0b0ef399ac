#pragma once

#include "clubs/dance_draw/draw/printer/ShelfItems.h"
#include "location/core/StationaryActivity.h"

namespace Location::DrawClub {

/// The carousel of designs; it needs at least two. Only the chosen one is seen.
class PrinterFigureChooserController : public Component {
public:
    /// On to the next design; nothing while it moves.
    void Move();
    Ref<Engine::Sprite> GetTargetFigureSprite() const { return figuresList.front()->SpriteRenderer->sprite; }

protected:
    void OnStarted() override { SetFiguresOnStarPositions(); }

private:
    void SetFiguresOnStarPositions();
    Steps OneMoveIteration();
    void RepositionAllFigures();

    Ref<Object> figuresHolder;
    int step = 1;       ///< units between two designs
    float speed = 0.4f; ///< s for one move
    FIELDS(figuresHolder, step, speed)

    std::vector<Ref<PrinterFigureController>> figuresList; ///< the chosen one first
    bool isMoving = false;
};

/// Each tap moves the carousel on.
class PrinterFigureChooserActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void OnAction() { controller->Move(); }

private:
    Ref<PrinterFigureChooserController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
