#include "location/core/camera/CameraMoving.h"

#include "engine/draw/Display.h"
#include "engine/input/Fingers.h"
#include "location/core/LocationController.h"
#include "location/core/MovableActivity.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraHold.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/panel/Panel.h"

namespace Location {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(CameraMoving, Component, Play, Stop, StopParial)

constexpr float atRest = 0.01f; // units to go
constexpr float tap = 0.3f;     // units: less is no pull

void CameraMoving::OnShown() {
    Engine::Display::onResized.Add(&links,
                                   [this](int, int) { // a wider view must not look past the club's ends
                                       const Area area = LocationController::CameraArea();
                                       transform->SetLocalPosition(area.Clamp(transform->LocalPosition()));
                                       to = area.Clamp(to);
                                   });
    const auto hold = [this](auto& event, Holder by, bool on) {
        event.Add(&links, [this, by, on](auto&&...) { Hold(by, on); });
    };
    hold(MovableActivity::startDrag, thing, true);
    hold(MovableActivity::endDrag, thing, false);
    hold(PersonageController::onCharacterHide, thing, false); // she was let go over the panel
    hold(CameraFollow::movementStart, travel, true);
    hold(CameraFollow::movementStop, travel, false);
    hold(EntryPointController::onPointEntry, entrance, true);
    hold(PlayButtonController::OnHide, entrance, false);

    CameraHold::began.Add(&links, [this] { StopParial(); });
    Game::Characters_UI::Scripts::Panel::onHidden.Add(&links, [this] { StopParial(); });
    TouchChecker::startDrag.Add(&links, [this] { StartDrag(); });
    TouchChecker::drag.Add(&links, [this] { OnDrag(); });
    TouchChecker::endTap.Add(&links, [this] { EndDrag(); });
}

void CameraMoving::Hold(Holder by, bool on) {
    holders = on ? holders | by : holders & ~by;
    if (on) StopParial();
}

void CameraMoving::StartDrag() {
    const auto touched =
        TouchChecker::touchedObject ? TouchChecker::touchedObject->Get<MovableActivity>() : nullptr;
    if (holders || CameraHold::IsAnyOn() || (touched && touched->IsCanMove)) return;
    movementStart.Raise();
    from = to = transform->LocalPosition();
    fingerFrom = FirstFinger::Position();
    isPulled = true;
}

void CameraMoving::OnDrag() {
    if (!isPulled) return;
    const Vec2 way = (FirstFinger::Position() - fingerFrom) / cam->PixelsPerUnit();
    to = LocationController::CameraArea().Clamp(from - way);
    isGliding = true;
}

void CameraMoving::EndDrag() {
    movementStop.Raise();
    isPulled = false;
}

void CameraMoving::OnLateFrame() {
    if (!isGliding) return;
    const Vec3 at = transform->LocalPosition();
    transform->SetLocalPosition(Engine::Mix(at, to, Engine::Time::Delta() * speed));
    if (isPulled || Distance(Vec2(at), Vec2(to)) > atRest) return;
    isGliding = false;
    if (Distance(Vec2(from), Vec2(to)) > tap) fixEnd.Raise();
}

} // namespace Location
