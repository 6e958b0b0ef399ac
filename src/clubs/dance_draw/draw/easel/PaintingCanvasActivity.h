#pragma once

#include "clubs/dance_draw/draw/easel/Brushes.h"
#include "location/core/StationaryActivity.h"

namespace Location::DrawClub {

/// The canvas on the easel. A brush is heard while its tip is in the trigger. When one comes to a finished
/// picture, the things that can still be put on the table hop; at a tap the brush does.
class PaintingCanvasActivity : public StationaryActivity {
public:
    /// It is never switched on, so that each tap comes here.
    void Action(ActivityTaker*) override { playerBrushController->Hop(); }
    /// Its drawn lines go in a few seconds.
    void StartLineDelete() { Start(DeleteLines()); }

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    Steps DeleteLines();
    Steps ShowWhatElseToPaint();

    Ref<PaintingProcessController> paintingProcessController;
    Ref<PaintingBrushActivity> playerBrushController;
    Ref<DollTransparentBrush> dollBrushController;
    Ref<Object> drawHolder; ///< may be none
    Ref<Object> models;     ///< holds those things
    FIELDS(paintingProcessController, playerBrushController, dollBrushController, drawHolder, models)

    LoopSound brushing;
    Running hopping;
    Connections links;
};

/// Beside it. The player's brush goes home from here, unless a doll before the canvas takes it: one behind it
/// would keep it unseen.
class CanvasTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity&) override { return false; }
};

} // namespace Location::DrawClub
