#include "location/core/camera/VisibleOnCameraController.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "location/core/LocationController.h"
#include "location/core/Passage.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {

COMPONENT(VisibleOnCameraController, Component)

constexpr float inFromEdge = 2;      // units: where those who come walking stop
constexpr float narrowEnd = 3;       // units: a view that is cut off here needs nobody to come
constexpr float outFromEdge = 2;     // units: who is brought near begins here, out of view with her wish
constexpr float untilMissed = 7;     // s without a touch; soon after, a hand would lead back to the dolls
constexpr float edge = 1.2f;         // units: there the last one turns round, still seen as a whole
constexpr float betweenLooks = 0.2f; // s
constexpr float walksOn = 4;         // s after somebody has held her
constexpr int mostDraws = 20;        // for a place to which they come

void VisibleOnCameraController::OnShown() {
    CameraMoving::fixEnd.Add(&links, [this] {
        StopOne();
        CallOthers();
    });
    Start(KeepLast());
}

using Dolls = std::vector<Ref<PersonageController>>;

static Dolls Present(bool inView) {
    Dolls dolls = World::FindAll<PersonageController>();
    std::erase_if(dolls, [=](const auto& doll) { return doll->IsVisible() != inView; });
    return dolls;
}

bool VisibleOnCameraController::IsFree(const PersonageController& doll) {
    return MayBeHeld(doll) && !doll.isStartActivity;
}

/// One whom a lesson holds still would only march on the spot.
bool VisibleOnCameraController::MayBeHeld(const PersonageController& doll) {
    return doll.movementController->isCanMove && !doll.IsOnTaker() && !doll.IsOnDraging() &&
           !doll.isOnDialog && (!doll.isStartActivity || doll.isNeedLifeBuoy);
}

bool VisibleOnCameraController::MayStandStill(const PersonageController& doll) {
    return IsFree(doll) && !doll.movementController->IsPassing();
}

/// The free one with whom the player had most to do leaves the list, of several the nearest. None when all
/// are busy.
static Ref<PersonageController> TakeBest(Dolls& dolls) {
    const float middle = Engine::Camera::Main()->View().Center().x;
    const auto rank = [=](const PersonageController& doll) {
        return std::pair(doll.priorityController.GetPriorityIndex(),
                         -std::abs(doll.transform->Position().x - middle));
    };
    Ref<PersonageController> best;
    for (const auto& doll : dolls) {
        if (VisibleOnCameraController::IsFree(*doll) && (!best || rank(*doll) > rank(*best))) best = doll;
    }
    std::erase(dolls, best);
    return best;
}

void VisibleOnCameraController::StandStill(PersonageController& doll) {
    doll.KillAllMovements();
    doll.EnableObstaclesDetectionCollider(true); // others must not walk into her
    doll.currentPosition = PersonagePosition::STAY;
    doll.animationController->SetIdleAnimation();
}

void VisibleOnCameraController::Hold(PersonageController& doll) {
    if (!MayBeHeld(doll)) return;
    if (doll.movementController->isMoving) StandStill(doll);
    doll.EnableObstaclesDetectionCollider(true); // others go round her, also if she has just left a place
    doll.ActivateMoving(walksOn);
}

/// She walks there now, and then about.
static void Send(PersonageController& doll, Vec3 to) {
    doll.KillAllMovements();
    doll.EnableObstaclesDetectionCollider(true);
    doll.movementController->StartRandomMoving(to);
    doll.animationController->SetWalkAnimation();
    doll.StartCheckActivities(true);
}

Vec3 VisibleOnCameraController::PointInView(int half) const {
    const Engine::Rect view = Engine::Camera::Main()->View();
    const Area inside{half > 0 ? view.Center().x : view.Min().x + inFromEdge,
                      half < 0 ? view.Center().x : view.Max().x - inFromEdge, yMIN, yMAX};
    Vec3 point = inside.RandomPoint();
    for (int draws = 1; draws < mostDraws && Passage::IsAt(point.x); ++draws) point = inside.RandomPoint();
    return point;
}

void VisibleOnCameraController::StopOne() {
    Dolls visible = Present(true);
    std::erase_if(visible, [](const auto& doll) { return !MayStandStill(*doll); });
    const auto doll = TakeBest(visible);
    if (!doll) return;
    StandStill(*doll);
    doll->ActivateMoving(3, 7);
}

void VisibleOnCameraController::CallOthers() {
    Engine::Stop(bringing);
    const Engine::Rect view = Engine::Camera::Main()->View();
    const Area area = LocationController::PersonageArea();
    if (area.xMAX - view.Min().x <= narrowEnd || view.Max().x - area.xMIN <= narrowEnd) return;
    Dolls invisible = Present(false);
    for (int missing = minCountVisibleDolls - int(Present(true).size()); missing > 0; --missing)
        if (auto doll = TakeBest(invisible)) Send(*doll, PointInView());
    Start(bringing, WaitForOne());
}

/// Who only looks about, or plays there, finds her dolls where she has left them.
Steps VisibleOnCameraController::WaitForOne() {
    for (float waited = 0; waited < untilMissed; waited += Engine::Time::Delta()) {
        co_await Engine::NextFrame();
        for (const Engine::Finger& finger : Engine::Fingers::All())
            if (finger.phase == Engine::Finger::Phase::Down) waited = 0;
    }
    BringOneNear();
}

void VisibleOnCameraController::BringOneNear() {
    if (std::ranges::any_of(Present(true), [](const auto& doll) { return IsFree(*doll); })) return;
    Dolls invisible = Present(false);
    const auto doll = TakeBest(invisible);
    if (!doll) return;
    const Engine::Rect view = Engine::Camera::Main()->View();
    const Vec3 at = doll->transform->Position();
    const float x = std::clamp(at.x, view.Min().x - outFromEdge, view.Max().x + outFromEdge);
    if (x != at.x) doll->movementController->SetOnFreeGround({x, at.y});
    // Who would be seen to appear, because the ground there is not free, stays where she was.
    if (view.Overlaps(doll->GetBelow<Engine::WorldSkeleton>()->Bounds())) doll->transform->SetPosition(at);
    Send(*doll, PointInView());
    doll->StartCheckActivities(false); // no place on her way keeps her
}

/// Whoever was the last in view turns round at its edge, and comes back from a place beyond it. She goes to
/// the other half: she would soon be at the same edge again.
Steps VisibleOnCameraController::KeepLast() {
    Ref<PersonageController> last;
    for (;;) {
        co_await Seconds(betweenLooks);
        const Engine::Rect view = Engine::Camera::Main()->View();
        const auto away = [&](const PersonageController& doll) {
            return doll.transform->Position().x - view.Center().x;
        };
        const Dolls dolls = World::FindAll<PersonageController>();
        const auto seen = std::ranges::find_if(
            dolls, [&](const auto& doll) { return std::abs(away(*doll)) < view.width / 2 - edge; });
        if (seen != dolls.end()) {
            last = *seen;
            continue;
        }
        if (!last || !last->IsShown() || !IsFree(*last)) continue;
        const auto& legs = *last->movementController;
        const bool isComing = legs.isMoving && (legs.direction == 1) == (away(*last) < 0);
        if (!isComing) Send(*last, PointInView(away(*last) < 0 ? 1 : -1));
    }
}

} // namespace Location
