#include "clubs/dance_draw/draw/easel/PaintingCanvasActivity.h"

#include "clubs/dance_draw/draw/easel/StillLife.h"
#include "engine/physics/Contact.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(PaintingCanvasActivity, StationaryActivity, StartLineDelete)
COMPONENT(CanvasTaker, ActivityTaker)

constexpr float linesStay = 5;       // s
constexpr float betweenHops = 0.08f; // s
constexpr float hopsRest = 2;        // s; a child who rubs on makes them hop again

void PaintingCanvasActivity::OnShown() {
    StationaryActivity::OnShown();
    playerBrushController->startMovement.Add(&links, [this] {
        paintingProcessController->InitProcess();
        paintingProcessController->CanPaint = true;
    });
    playerBrushController->stopMovement.Add(&links, [this] { paintingProcessController->FinishProcess(); });
    dollBrushController->startMovement.Add(&links, [this] { paintingProcessController->InitProcess(); });
    StillLifeItemActivity::isOnStillLife.Add(&links, [this] { paintingProcessController->ResetProcess(); });
}

void PaintingCanvasActivity::OnHidden() {
    StationaryActivity::OnHidden();
    links.Drop();
    brushing.Stop();
}

void PaintingCanvasActivity::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != "WorkSpace") return;
    brushing.Play(ActionsTypes::DRAWING_BRUSH, Get<DistanceSoundVolumeController>());
    if (paintingProcessController->IsFinished() && !hopping) Start(hopping, ShowWhatElseToPaint());
}

void PaintingCanvasActivity::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag != "WorkSpace") return;
    brushing.Stop();
}

Steps PaintingCanvasActivity::ShowWhatElseToPaint() {
    LocationSounds::PlayAt(*this, "boing");
    for (const auto& thing : models->GetAllBelow<StillLifeItemActivity>()) {
        if (thing) thing->Hop();
        co_await Seconds(betweenHops);
    }
    co_await Seconds(hopsRest);
}

Steps PaintingCanvasActivity::DeleteLines() {
    co_await Seconds(linesStay);
    if (drawHolder) Destroy(drawHolder);
}

} // namespace Location::DrawClub
