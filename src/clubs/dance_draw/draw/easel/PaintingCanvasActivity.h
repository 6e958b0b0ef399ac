#pragma once

#include "clubs/dance_draw/draw/easel/Brushes.h"
#include "location/core/StationaryActivity.h"

namespace Location::DrawClub {

/// The canvas on the easel. It is painted while a brush's tip is in its trigger.
class PaintingCanvasActivity : public StationaryActivity {
public:
    /// Its drawn lines go in a few seconds.
    void StartLineDelete() { Start(DeleteLines()); }

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;

private:
    Steps DeleteLines();

    Ref<PaintingProcessController> paintingProcessController;
    Ref<PaintingBrushActivity> playerBrushController;
    Ref<DollTransparentBrush> dollBrushController;
    Ref<Object> drawHolder; ///< may be none
    FIELDS(paintingProcessController, playerBrushController, dollBrushController, drawHolder)

    LoopSound brushing;
    Connections links;
};

} // namespace Location::DrawClub
