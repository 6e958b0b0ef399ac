#include "location/core/Places.h"

#include "location/core/GroundOrder.h"
#include "location/core/LocationController.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(ChairTaker, ActivityTaker)
COMPONENT(MirrorTaker, ActivityTaker)
COMPONENT(SurfaceTaker, ActivityTaker)
COMPONENT(FreeTableTaker, SurfaceTaker)
COMPONENT(AStartTakerInializator, Component, SetOnTaker)
COMPONENT(ClickItem, Component)

constexpr float sideStep = 0.2f; // units
/// Where fingers come down on a thing: units from its middle, to the side.
constexpr float touched[] = {-0.6f, -0.4f, -0.2f, 0, 0.2f, 0.4f, 0.6f};
constexpr ptrdiff_t enough = 4; // of these points: its middle and a side

void ChairTaker::Action(Activity& target) {
    const auto doll = target.Get<PersonageActivity>();
    if (doll && !doll->IsOnWayToSeat()) // else it is heard when she sits down
        LocationSounds::PlayAt(*this, TakerType::CHAIR);
}

void SurfaceTaker::Action(Activity& target) {
    if (sortController) sortController->AddTransform(*target.transform);
}

void SurfaceTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (sortController && target) sortController->RemoveTransform(*target->transform);
}

void FreeTableTaker::SetActivity(Activity& target) {
    SurfaceTaker::SetActivity(target);
    if (!activityPosition) return;
    const Vec3 away = target.transform->Position() - activityPosition->Position();
    const Vec3 before = target.transform->LocalPosition();
    Vec3 at = before;
    if (away.x < -std::abs(MINx)) at.x = MINx;
    if (away.x > std::abs(MAXx)) at.x = MAXx;
    if (away.y < -std::abs(MINy)) at.y = MINy;
    if (away.y > std::abs(MAXy)) at.y = MAXy;
    if (at != before) target.transform->SetLocalPosition({at.x, at.y, 0});
    if (!mayCover) PutBesideOthers(target);
}

/// Of those that lie on each other a finger finds only one. So it moves to the side, no farther than it must,
/// to where those that are hardest to find have most room.
void FreeTableTaker::PutBesideOthers(const Activity& target) {
    if (const auto order = target.Get<GroundOrder>()) order->Update();
    if (sortController) sortController->Update();
    const auto touches = World::Find<TouchChecker>();
    const auto things = object->GetAllBelow<MovableActivity>(); // also what has its home here
    const auto rooms = [&] {
        std::vector<ptrdiff_t> found;
        for (const auto& one : things) {
            const auto body = one->Get<Engine::Collider>();
            const Vec2 middle = one->transform->ToWorld(body ? body->Offset() : Vec2());
            const auto points = std::ranges::count_if(touched, [&](float aside) {
                return touches->ThingAt(middle + Vec2{aside, 0}) == one->object;
            });
            found.push_back(std::min(points, enough));
        }
        std::ranges::sort(found);
        return found;
    };
    const Vec3 from = target.transform->Position(), middle = activityPosition->Position();
    const float left = middle.x - std::abs(MINx), right = middle.x + std::abs(MAXx);
    Vec3 best = from;
    const std::vector all(things.size(), enough);
    auto most = rooms();
    for (float aside = sideStep; aside < right - left && most < all; aside += sideStep)
        for (const float x : {from.x - aside, from.x + aside}) {
            if (x < left - sideStep || x > right + sideStep) continue; // that was the rim already
            target.transform->SetPosition({std::clamp(x, left, right), from.y, from.z});
            if (auto found = rooms(); found > most)
                most = std::move(found), best = target.transform->Position();
        }
    target.transform->SetPosition(best);
    if (const auto doll = target.Get<PersonageController>(); doll && best != from) doll->GlideFrom(from);
}

Vec3 FreeTableTaker::RandomPointInBounds() const { return Area{MINx, MAXx, MINy, MAXy}.RandomPoint(); }

void AStartTakerInializator::SetOnTaker() {
    if (isOnTakerFromStart && activityComponent && targetTakerComponent)
        targetTakerComponent->SetActivity(*activityComponent);
}

} // namespace Location
