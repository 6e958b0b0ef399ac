#include "location/core/Places.h"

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

constexpr float sideStep = 0.15f; // units
constexpr float nearRim = 0.5f;   // units from the middle of what lies there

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
/// to where most are found at all, and of these most with ease.
void FreeTableTaker::PutBesideOthers(const Activity& target) {
    const auto touches = World::Find<TouchChecker>();
    const auto isFound = [&](const Ref<Activity>& one, float aside) {
        const auto body = one->Get<Engine::Collider>();
        const Vec2 middle = one->transform->ToWorld(body ? body->Offset() : Vec2());
        return touches->ThingAt(middle + Vec2{aside, 0}) == one->object;
    };
    const auto held = HeldActivities();
    const auto count = [&] {
        std::pair<size_t, size_t> found;
        for (const auto& one : held) {
            const int points = isFound(one, -nearRim) + isFound(one, 0) + isFound(one, nearRim);
            found.first += points > 0;
            found.second += points > 1;
        }
        return found;
    };
    const Vec3 from = target.transform->Position(), middle = activityPosition->Position();
    const float left = middle.x - std::abs(MINx), right = middle.x + std::abs(MAXx);
    Vec3 best = from;
    auto most = count();
    for (float aside = sideStep; aside < right - left && most.second < held.size(); aside += sideStep)
        for (const float x : {from.x - aside, from.x + aside}) {
            target.transform->SetPosition({std::clamp(x, left, right), from.y, from.z});
            if (const auto found = count(); found > most) most = found, best = target.transform->Position();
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
