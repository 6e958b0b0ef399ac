#include "clubs/dance_draw/draw/easel/PaintingCanvasActivity.h"

#include "clubs/dance_draw/draw/easel/StillLife.h"
#include "engine/physics/Contact.h"

namespace Location::DrawClub {

COMPONENT(PaintingCanvasActivity, StationaryActivity, StartLineDelete)

constexpr float linesStay = 5; // s

void PaintingCanvasActivity::OnShown() {
    StationaryActivity::OnShown();
    const auto follow = [this](auto& brush) {
        brush.startMovement.Add(&links, [this] { paintingProcessController->InitProcess(); });
        brush.stopMovement.Add(&links, [this] { paintingProcessController->FinishProcess(); });
    };
    follow(*playerBrushController);
    follow(*dollBrushController);
    StillLifeItemActivity::isOnStillLife.Add(&links, [this] { paintingProcessController->ResetProcess(); });
}

void PaintingCanvasActivity::OnHidden() {
    StationaryActivity::OnHidden();
    links.Drop();
    brushing.Stop();
}

void PaintingCanvasActivity::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != "WorkSpace") return;
    paintingProcessController->PaintStarted = true;
    brushing.PlayAlways(ActionsTypes::DRAWING_BRUSH, nullptr);
}

void PaintingCanvasActivity::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag != "WorkSpace") return;
    paintingProcessController->PaintStarted = false;
    brushing.Stop();
}

Steps PaintingCanvasActivity::DeleteLines() {
    co_await Seconds(linesStay);
    if (drawHolder) Destroy(drawHolder);
}

} // namespace Location::DrawClub
