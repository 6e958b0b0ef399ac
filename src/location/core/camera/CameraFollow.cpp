#include "location/core/camera/CameraFollow.h"

#include "engine/tween/LookTween.h"
#include "location/core/LocationController.h"
#include "location/core/MovableActivity.h"
#include "location/core/camera/CameraHold.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/panel/ChangeDoll.h"
#include "location/core/panel/Panel.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

using Engine::Tween;
using Game::BottomPanel::ChangeDoll;
using Game::Characters_UI::Scripts::Panel;

COMPONENT(CameraFollow, Component, Stop, BackSize, ShowPanelInTutorial, HidePanelInTutorial)

constexpr float loweringTime = 0.3f; // s; along with the panel
constexpr float edgePull = 2; // the further a thing is beyond its edge, the faster the view goes after it

void CameraFollow::OnCreated() {
    cam = Get<Engine::Camera>();
    if (startSize <= 0) startSize = cam->halfHeight;
}

void CameraFollow::OnShown() {
    const auto stopOnPull = [this] {
        memoriedObjectMoveTo = nullptr; // the pull closes the panel, too
        DropTarget();
    };
    CameraMoving::movementStart.Add(&links, stopOnPull);
    CameraHold::began.Add(&links, [this] { Stop(); });
    MovableActivity::startDrag.Add(&links, [this](Activity& thing) { MoveCamera(*thing.object); });
    MovableActivity::endDrag.Add(&links, [this](Activity& thing) { StartFix(thing); });
    ModifiedCharactersFactory::OnCharacterCreated.Add(
        &links, [this](PersonageController& doll) { StartMove(*doll.object, true, true); });
    ChangeDoll::dollChanged.Add(&links,
                                [this](PersonageController& doll) { StartMove(*doll.object, false, true); });
    PlayButtonController::show.Add(&links, [this](Vec3 at) { SetOnPos(at, true, true); });
    BackToLocationController::onBackToCabinet.Add(&links, [this](LocationType club, Vec3 at) {
        SetOnPos(at, club != LocationType::WATER_CLUB, false);
    });
    BackToLocationController::onBackToCabinetPersonage.Add(&links, [this](PersonageController& doll) {
        moveTo = doll.object; // she walks off, and a child who waits must not be left with an empty room
        StartFix();
    });
    Panel::onShowed.Add(&links, [this] { ShowPanelInTutorial(); });
    Panel::onHidden.Add(&links, [this] { HidePanelInTutorial(); });
}

void CameraFollow::OnHidden() {
    links.Drop();
    Stop();
}

// ---- what it looks after ----

void CameraFollow::Stop() {
    zooming.Kill();
    DropTarget();
}

void CameraFollow::DropTarget() {
    travel.Kill();
    moveTo = nullptr;
    fix = false;
    velocity = {};
}

void CameraFollow::StartFix() { fix = true; }

void CameraFollow::StartFix(const Activity& target) {
    fix = target.activityType == ActivityType::PERSONAGE;
    if (!fix) moveTo = nullptr;
}

void CameraFollow::MoveCamera(Object& target) {
    travel.Kill();
    moveTo = &target;
    fix = false;
}

void CameraFollow::OnLateFrame() {
    if (travel) return;
    const Vec3 at = transform->LocalPosition();
    const bool isThere = moveTo && moveTo->IsShown();
    if (isThere && fix) return GlideTo(PlaceFor(moveTo->transform->Position(), false));
    const bool isOnlyTouched = MovableActivity::IsAnyHeld() && !MovableActivity::Carried(); // by a thumb
    const Vec2 beyond = isThere && !isOnlyTouched ? BeyondEdge(moveTo->transform->Position()) : Vec2();
    if (beyond == Vec2() && velocity == Vec2()) return;
    GlideTo(at + beyond * edgePull);
    if (auto held = isThere ? moveTo->Get<MovableActivity>() : nullptr)
        held->OnDrag(); // it stays under the finger
}

/// How far it has come into the border of the view.
Vec2 CameraFollow::BeyondEdge(Vec3 target) const {
    const Engine::Rect view = cam->View();
    const Vec2 border{X_OFFSET_TOLERANCE, Y_OFFSET_TOLERANCE}, middle = target + Vec3{0, OFFSET_Y_FOR_FIXING};
    const auto beyond = [](float value, float min, float max) { return value - std::clamp(value, min, max); };
    return {beyond(middle.x, view.Min().x + border.x, view.Max().x - border.x),
            beyond(middle.y, view.Min().y + border.y, view.Max().y - border.y)};
}

/// As if on a soft spring that does not swing: it sets out and arrives gently, wherever the target goes
/// meanwhile.
void CameraFollow::GlideTo(Vec3 to) {
    const float seconds = Engine::Time::Delta(), stiffness = 2 * speed, rest = std::exp(-stiffness * seconds);
    const Vec3 at = transform->LocalPosition();
    to = LocationController::CameraArea().Clamp(to);
    const Vec2 away = at - to, push = (velocity + away * stiffness) * seconds;
    velocity = (velocity - push * stiffness) * rest;
    const Vec2 next = Vec2(to) + (away + push) * rest;
    if (velocity.Length() < 0.01f && Distance(next, Vec2(to)) < 0.01f) velocity = {};
    transform->SetLocalPosition(LocationController::CameraArea().Clamp({next.x, next.y, at.z}));
}

// ---- travels ----

Vec3 CameraFollow::PlaceFor(Vec3 target, bool frezeYposition) const {
    const Vec3 at = transform->LocalPosition();
    return LocationController::CameraArea().Clamp(
        {target.x, frezeYposition ? at.y : target.y + OFFSET_Y_FOR_FIXING, at.z});
}

void CameraFollow::StartMove(Object& target, bool frezeYposition, bool needToFixOnTheEnd) {
    DropTarget();
    moveTo = &target;
    Travel(PlaceFor(target.transform->Position(), frezeYposition),
           {this, [this, needToFixOnTheEnd] { fix = needToFixOnTheEnd; }});
}

void CameraFollow::SetOnPos(Vec3 target, bool frezeYposition, bool useTween) {
    DropTarget();
    const Vec3 to = PlaceFor(target, frezeYposition);
    if (useTween)
        Travel(to, {});
    else
        transform->SetLocalPosition(to);
}

void CameraFollow::SetSize(float size, bool useTween) {
    zooming.Kill();
    if (useTween)
        zooming = Engine::LookTween::Zoom(cam, size, travelTime);
    else
        cam->halfHeight = size;
}

void CameraFollow::Travel(Vec3 to, Callback<> then) {
    movementStart.Raise();
    travel = Tween::MoveLocal(transform, to, travelTime);
    travel.Ease(Engine::Ease::InOutSine).Then(std::move(then)).OnEnd(this, [] { movementStop.Raise(); });
}

// ---- the panel of dolls ----

void CameraFollow::Lower(float by) {
    Object* stand = object->Parent();
    if (!stand) return;
    lowering.Kill();
    lowering = Tween::MoveLocalY(stand->transform, -by, loweringTime);
}

void CameraFollow::ShowPanelInTutorial() {
    if (std::exchange(panelShowed, true)) return;
    memoriedObjectMoveTo = moveTo;
    Stop();
    Lower(yOffset);
}

void CameraFollow::HidePanelInTutorial() {
    if (!std::exchange(panelShowed, false)) return;
    if (!moveTo) moveTo = memoriedObjectMoveTo;
    Lower(0);
}

} // namespace Location
