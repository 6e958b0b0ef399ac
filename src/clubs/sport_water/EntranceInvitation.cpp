#include "clubs/sport_water/EntranceInvitation.h"

#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "location/core/MovableActivity.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/panel/Panel.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "metagame/tutorials/RememberLesson.h"
#include "metagame/tutorials/VainTaps.h"

namespace Location {

using Game::Characters_UI::Scripts::Panel;
namespace Preferences = Engine::Preferences;

COMPONENT(EntranceInvitation, Component)

constexpr float border = 2.5f;   // units of the view in which nothing counts as seen
constexpr float shortest = 2.4f; // units that the hand leads her: less does not look like a way
constexpr float showTime = 30;   // s that the hand stays
constexpr float untilNext = 15;  // s after it has gone by itself: other hints have their turn
constexpr float walksOn = 4;     // s after it has gone
constexpr int dressPrice = 50;   // diamonds

void EntranceInvitation::OnCreated() {
    BackToLocationController::onBackToCabinetPersonage.Add(this,
                                                           [this](PersonageController& one) { back = &one; });
}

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

/// She stays where she is, put off again and again. Talking she does that by herself.
static void Hold(PersonageController& doll) {
    if (doll.isOnDialog) return;
    if (doll.movementController->isMoving) VisibleOnCameraController::StandStill(doll);
    doll.ActivateMoving(walksOn);
}

/// In each frame in which nobody has touched anything for a while.
EntranceInvitation::Move EntranceInvitation::Invite() {
    const double now = Time::Now();
    if (!hint->Shown().point) {
        if (now < nextTime || !IsDue()) return {};
        if (untilBought && HasSpentAll()) {
            Finish();
            return {};
        }
        if (MayTravel()) Travel();
        if (now < arrival) {
            Hold(*back); // or she would be called back to where she was last in view
            return {};
        }
        doll = OwnDollInView();
        if (!doll) return {};
        World::Find<CameraFollow>()->Stop(); // another doll would take the view along
        endTime = now + showTime;
    }
    if (now > endTime || !doll || !(doll->isOnDialog || VisibleOnCameraController::IsFree(*doll))) {
        nextTime = now + untilNext;
        return {};
    }
    Hold(*doll);
    return {doll->object->Children().at(1)->transform, entrance};
}

bool EntranceInvitation::IsDue() const {
    const auto panel = World::Find<Panel>(); // none while an entrance leads out of the club
    return Preferences::Has(lesson) && panel && panel->IsHidden() && !MovableActivity::IsAnyHeld();
}

Ref<PersonageController> EntranceInvitation::OwnDollInView() const {
    const Engine::Rect seen = Engine::Camera::Main()->View();
    const auto isSeen = [&](const Transform& thing) {
        return std::abs(thing.Position().x - seen.Center().x) < seen.width / 2 - border;
    };
    if (!isSeen(*entrance)) return nullptr;
    auto own = World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
    std::erase_if(own, [&](const auto& one) {
        const float way = std::abs(one->transform->Position().x - entrance->Position().x);
        return !one->IsAvatar() || !isSeen(*one->transform) || way < shortest ||
               !VisibleOnCameraController::IsFree(*one);
    });
    const Ref<Object> followed = World::Find<CameraFollow>()->Followed();
    const auto rank = [&](const auto& one) {
        return std::pair(one->object != followed, one->skinsController->Skin()->ID());
    };
    const auto favourite = std::ranges::min_element(own, {}, rank);
    return favourite == own.end() ? nullptr : *favourite;
}

/// Neither she nor the view has gone elsewhere since.
bool EntranceInvitation::MayTravel() const {
    if (journeyKey.empty() || Preferences::Has(journeyKey) || !back) return false;
    const auto isFar = [&](float x) { return back->cabinetPositionChecker->ZoneAt(x) == farZone; };
    return isFar(back->transform->Position().x) && isFar(Engine::Camera::Main()->View().Center().x) &&
           VisibleOnCameraController::IsFree(*back);
}

void EntranceInvitation::Travel() {
    Game::Tutorial::RememberLesson(journeyKey);
    const Vec3 from = back->transform->Position();
    back->movementController->SetOnFreeGround(place->Position());
    back->GlideFrom(from, CameraFollow::travelTime); // the view goes with her
    World::Find<CameraFollow>()->StartMove(*view, true, true);
    arrival = Time::Now() + CameraFollow::travelTime;
}

} // namespace Location
