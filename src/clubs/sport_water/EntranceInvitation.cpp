#include "clubs/sport_water/EntranceInvitation.h"

#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/panel/Panel.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "location/life/wishes/PersonageWishController.h"
#include "metagame/tutorials/RememberLesson.h"
#include "metagame/tutorials/VainTaps.h"

namespace Location {

using Game::Characters_UI::Scripts::Panel;
namespace Preferences = Engine::Preferences;

COMPONENT(EntranceInvitation, Component)

constexpr float border = 2.5f;     // units of the view in which nothing counts as seen
constexpr float shortest = 3.5f;   // units that the hand leads her: less does not look like a way
constexpr float room = 1.5f;       // units beside her way that others leave free
constexpr float aside = 4.5f;      // units beside her way to which they go
constexpr float walksOn = 4;       // s after the hand has gone
constexpr float longestPause = 30; // s
constexpr float untilTaken = 4;    // s longer if she has gone elsewhere with her doll
constexpr float askedAnew = 0.5f;  // s without a question: she has touched something
constexpr int dressPrice = 50;     // diamonds

void EntranceInvitation::OnStarted() {
    hint = Get<Game::Tutorial::IdleHint>();
    Game::Tutorial::IgnoreVainTaps(*hint);
    hint->Choose = [this] { return Invite(); };
    if (Preferences::Has(key)) return hint->SetEnabled(false);
    if (untilBought) return;
    EntryPointController::onPointEntry.Add(this, [this] {
        if (Preferences::Has(lesson)) Finish();
    });
}

void EntranceInvitation::Finish() {
    Game::Tutorial::RememberLesson(key);
    hint->SetEnabled(false);
}

/// On a doll, say: then she can't buy a dress.
static bool HasSpentAll() {
    using namespace GameResources;
    return ResourceSystem::GetResource(ResourceType::Diamonds)->Count() < dressPrice &&
           Common::PurchasedItemsGetter::HasBoughtAnything();
}

/// In each frame in which nobody has touched anything for a while.
EntranceInvitation::Move EntranceInvitation::Invite() {
    const double now = Time::Now();
    if (now > lastAsked + askedAnew) idleSince = now;
    lastAsked = now;
    if (!hint->Shown().point) {
        if (!IsDue()) return {};
        if (untilBought && HasSpentAll()) {
            Finish();
            return {};
        }
        BringIntoView();
        pause = std::min(2 * pause, longestPause);
        arrival = now + CameraFollow::travelTime;
    } else if (now > arrival && !IsInView(*doll)) {
        return {}; // another doll has taken the view along
    }
    nextTime = now + pause;
    HoldDolls();
    if (now > nextClearing) ClearWay();
    return {doll->object->Children().at(1)->transform, entrance};
}

Ref<PersonageController> EntranceInvitation::FavouriteDoll() const {
    auto own = World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
    std::erase_if(own, [](const auto& one) { return !one->IsAvatar(); });
    const Ref<Object> followed = cameraFollow->Followed();
    const auto rank = [&](const auto& one) {
        return std::pair(one->object != followed, one->skinsController->Skin()->ID());
    };
    const auto favourite = std::ranges::min_element(own, {}, rank);
    return favourite == own.end() ? nullptr : *favourite;
}

bool EntranceInvitation::IsInView(const PersonageController& one) const {
    const Rect seen = Engine::Camera::Main()->View();
    const auto isSeen = [&](const Transform& thing) {
        return std::abs(thing.Position().x - seen.Center().x) < seen.width / 2 - border;
    };
    return isSeen(*entrance) && isSeen(*one.transform);
}

/// No other lesson goes on, the panel is down, and she is not busy.
bool EntranceInvitation::IsDue() const {
    const auto panel = World::Find<Panel>(); // none while an entrance leads out of the club
    if (!Preferences::Has(lesson) || !panel || !panel->IsHidden()) return false;
    const Ref<PersonageController> one = FavouriteDoll();
    return one && (one->isOnDialog || VisibleOnCameraController::IsFree(*one)) &&
           (IsInView(*one) || nextTime == 0 || Time::Now() > std::max(nextTime, idleSince + untilTaken));
}

/// She would dream of something else than the hand shows.
static void WishLater(PersonageController& one) {
    one.CancelWish();
    one.wishController->StartRestartWish(true);
}

void EntranceInvitation::BringIntoView() {
    doll = FavouriteDoll();
    if (doll->isOnDialog) doll->BreakCurrentDialog();
    VisibleOnCameraController::StandStill(*doll);
    WishLater(*doll);
    const Vec3 from = doll->transform->Position();
    if (!IsInView(*doll) || std::abs(from.x - entrance->Position().x) < shortest) {
        doll->movementController->SetOnFreeGround(place->Position());
        doll->GlideFrom(from, CameraFollow::travelTime); // the view goes with her
        cameraFollow->StartMove(*view, true, true);
    }
    ClearWay();
}

/// Nobody else stands where the hand leads her, nor comes there once she has ended something.
void EntranceInvitation::ClearWay() {
    nextClearing = Time::Now() + 1;
    const auto [left, right] = std::minmax({doll->transform->Position().x, entrance->Position().x});
    for (const auto& other : World::FindAll<PersonageController>()) {
        const Vec3 from = other->transform->Position();
        if (other == doll || !VisibleOnCameraController::IsFree(*other)) continue;
        if (from.x < left - room || from.x > right + room) continue;
        const bool isNearLeft = from.x - left < right - from.x;
        other->movementController->SetOnFreeGround({isNearLeft ? left - aside : right + aside, from.y});
        other->GlideFrom(from);
    }
}

/// She waits as long as the hand is there, and nobody comes into its way, talks to her or wishes.
void EntranceInvitation::HoldDolls() {
    if (doll->isOnDialog) doll->BreakCurrentDialog();
    for (const auto& one : World::FindAll<PersonageController>()) {
        if (!VisibleOnCameraController::IsFree(*one)) continue;
        if (one->wishController->IsHasWish()) WishLater(*one);
        if (one->movementController->isMoving) VisibleOnCameraController::StandStill(*one);
        one->ActivateMoving(walksOn); // put off again and again
    }
}

} // namespace Location
