#include "metagame/tutorials/Errands.h"

#include "characters/looks/SkinController.h"
#include "location/core/TouchChecker.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/IsDoll.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonageWishController.h"
#include "metagame/tutorials/HandWay.h"

namespace Game::Tutorial {

using Doll = Location::PersonageController;
using Location::AGamePlace, Location::MovableActivity, Location::VisibleOnCameraController;

constexpr float roomForFinger = 2.5f; // units; nearer, a small child's finger takes who waits instead

static std::vector<Ref<Doll>> Dolls() {
    return World::Find<Location::ModifiedCharactersFactory>()->ActiveDollsInLocation();
}

// ---- who can be led ----

/// She stands or walks about, or stands with something that she lets go when she is carried.
static bool IsOnFoot(const Doll& doll) {
    const bool isStanding = !doll.movementController->isMoving && !doll.IsOnDraging();
    return VisibleOnCameraController::MayBeHeld(doll) || (isStanding && doll.StandsWithThing());
}

/// She waits at a game for somebody or something, or floats down the river: by herself she never leaves.
static bool IsStuck(const Ref<Doll>& doll) {
    const auto& place = doll->activityComponent->currentTaker;
    if (!place) return false;
    const auto game = place->Get<AGamePlace>();
    return game ? !game->IsPlayed() && !doll->IsLeaving() : place->takerType == TakerType::WATER_LONG_POOL;
}

/// The child may be just bringing somebody to play with her who waits: she stays there while anybody else
/// could come, now or later.
static bool MayBeLed(const Doll& doll) { return IsOnFoot(doll) || std::ranges::all_of(Dolls(), IsStuck); }

static std::vector<Ref<Doll>> HersFirst(bool (*isWanted)(const Doll&)) {
    auto found = Dolls();
    std::erase_if(found,
                  [=](const auto& one) { return !isWanted(*one) || one->movementController->IsPassing(); });
    const Ref<Object> followed = World::Find<Location::CameraFollow>()->Followed();
    std::ranges::stable_sort(found, {}, [&](const auto& one) { // hers before those who live there
        return std::tuple(one->object != followed, !one->IsAvatar(), one->skinsController->Skin()->ID());
    });
    return found;
}

std::vector<Errand> Errands::Leading(Location::ActivityTaker& place, const std::string& line) {
    std::vector<Errand> errands;
    for (const auto& one : HersFirst(MayBeLed))
        errands.push_back({one->activityComponent, &place, line,
                           [one] { return !one || !(one->isOnDialog || MayBeLed(*one)); }, one});
    return errands;
}

// ---- at games ----

static bool WantsToPlay(const Doll& doll, const AGamePlace& game) {
    return doll.wishController->IsItWishedActivity(*game.takerComponent) && game.IsCanPlay() &&
           game.ItemOf(doll) && !doll.IsOnTaker();
}

/// Where she can play as she wishes. If somebody waits at one of them, only there: each on a court of her own
/// they would wait for good.
static std::vector<Ref<AGamePlace>> GamesFor(const Doll& doll) {
    auto games = World::FindAll<AGamePlace>();
    std::erase_if(games, [&](const auto& game) { return !WantsToPlay(doll, *game); });
    const auto awaits = [](const auto& game) { return !game->Players().empty(); };
    if (std::ranges::any_of(games, awaits)) std::erase_if(games, std::not_fn(awaits));
    return games;
}

/// A doll who waits there for something, and would take it: rather one who has a part of what she needs.
static Ref<Doll> WhoWaits(const AGamePlace& game) {
    if (game.IsPlayed()) return nullptr;
    auto players = game.Players();
    std::ranges::stable_partition(players, [&](const auto& one) { return bool(game.ItemOf(*one)); });
    const auto waiting = std::ranges::find_if(players, [&](const auto& one) {
        return !one->IsLeaving() && !one->activityComponent->isOnExceptionTaker &&
               !game.LackedBy(*one).empty();
    });
    return waiting == players.end() ? nullptr : *waiting;
}

/// She has what it is played with there, and nobody to play with.
static Ref<Doll> WhoAwaitsPartner(const AGamePlace& game) {
    const auto player = game.IsCanPlay() && !game.StartButton() ? game.GetPlayer(nullptr, true) : nullptr;
    return player && HandWay::IsNear(*player) && !player->IsLeaving() ? player : nullptr;
}

static bool IsHeldThere(const AGamePlace& game, const MovableActivity& thing) {
    return std::ranges::any_of(game.Players(),
                               [&](const auto& one) { return one->takerComponent == thing.currentTaker; });
}

/// Free things come first, then those that other dolls hold.
static std::vector<Ref<MovableActivity>> ThingsFor(const Doll& player, const AGamePlace& game) {
    auto things = game.ThingsOf(game.LackedBy(player));
    std::erase_if(things, [&](const auto& thing) { return !thing->IsCanMove || IsHeldThere(game, *thing); });
    std::ranges::sort(things, {}, [&](const auto& thing) {
        return std::pair(Location::IsDoll(thing->currentTaker.Get()),
                         Distance(thing->transform->Position(), player.transform->Position()));
    });
    return things;
}

/// What it needs before it can begin.
static std::vector<Errand> Needs(const Ref<AGamePlace>& game) {
    if (const auto button = game->StartButton())
        return {{.line = "lesson_throw",
                 .isOver = [game] { return !game || !game->StartButton(); },
                 .who = game->GetPlayer(nullptr, true),
                 .button = button}};
    std::vector<Errand> errands;
    if (const auto player = WhoWaits(*game)) {
        const auto goal = game->GoalOfLacked(*player);
        const char* line = goal == player->takerComponent ? "variduv_38" : ""; // "Give this to the doll!"
        for (const auto& thing : ThingsFor(*player, *game))
            errands.push_back(
                {thing, goal, line, [game, player] { return !game || WhoWaits(*game) != player; }, player});
    } else if (const auto waiting = WhoAwaitsPartner(*game)) {
        errands = Errands::Leading(*game->takerComponent, "idle_bring");
        std::erase_if(errands, [&](const Errand& one) {
            const bool isBeside = std::abs(HandWay::Away(*one.who) - HandWay::Away(*waiting)) < roomForFinger;
            return !one.who->IsVisible() || (isBeside && !one.who->StandsWithThing());
        });
    }
    return errands;
}

std::vector<Errand> Errands::AtGames() {
    std::vector<Errand> errands;
    for (const auto& one : Dolls())
        for (const auto& game : GamesFor(*one))
            errands.push_back({one->activityComponent, game->takerComponent, "idle_bring",
                               [one, game] { return !one || !game || !WantsToPlay(*one, *game); }, one});
    for (const auto& game : World::FindAll<AGamePlace>())
        std::ranges::move(Needs(game), std::back_inserter(errands));
    return errands;
}

bool Errands::IsGameOn() {
    const bool couldCome = std::ranges::any_of(
        Dolls(), [](const auto& one) { return !one->IsOnTaker() && !one->StandsWithThing(); });
    return std::ranges::any_of(World::FindAll<AGamePlace>(), [=](const auto& game) {
        const auto player = game->GetPlayer();
        const bool isPlayed = player && (game->IsPlayed() || player->IsLeaving());
        return (isPlayed && HandWay::IsNear(*player)) || (couldCome && WhoAwaitsPartner(*game));
    });
}

// ---- wishes and entrances ----

/// One that a finger can bring her: the nearest of those that lie in view, and of a pile the first.
static Ref<MovableActivity> LifeBuoyFor(const Doll& doll) {
    const auto touches = World::Find<Location::TouchChecker>();
    auto buoys = AGamePlace::ThingsOf({ActivityType::LIFE_BUOY});
    std::erase_if(buoys, [&](const auto& one) { // some float, or are worn
        return one->currentTaker || !HandWay::IsInView(*one) ||
               touches->ThingAt(one->transform->Position()) != one->object;
    });
    const auto nearest = std::ranges::min_element(
        buoys, {}, [&](const auto& one) { return std::abs(HandWay::Away(*one) - HandWay::Away(doll)); });
    return nearest == buoys.end() ? nullptr : *nearest;
}

std::vector<Errand> Errands::ForWishes() {
    std::vector<Errand> errands;
    const auto onFoot = std::ranges::count_if(
        Dolls(), [](const auto& one) { return HandWay::IsInView(*one) && IsOnFoot(*one); });
    for (const auto& one : HersFirst(VisibleOnCameraController::MayBeHeld)) {
        const auto& wish = *one->wishController;
        if (!wish.IsHasWish()) continue;
        const auto isOver = [one] { return !one || !one->IsShown() || !one->wishController->IsHasWish(); };
        const auto give = [&](const Ref<MovableActivity>& thing) {
            errands.push_back({thing, one->takerComponent, "variduv_38", isOver, one});
        };
        const Ref thing = dynamic_cast<MovableActivity*>(wish.wishedActivityObject.Get());
        if (thing && thing->IsCanMove) give(thing);
        const auto& place = wish.wishedTakerObject;
        if (!place || !HandWay::IsInView(*place)) continue;
        // There she stays for good, and somebody must be left to play with.
        if (place->takerType == TakerType::WATER_LONG_POOL && onFoot < 2) continue;
        if (!place->IsUsedWith(ActivityType::LIFE_BUOY) || one->isNeedLifeBuoy)
            errands.push_back({one->activityComponent, place, "idle_bring", isOver, one});
        else if (const auto buoy = LifeBuoyFor(*one)) // for a ride she first gets one
            give(buoy);
    }
    return errands;
}

std::vector<Errand> Errands::Invited(const EntranceInvitation& invitation) {
    auto errands = Leading(*invitation.entrance->Get<Location::ActivityTaker>(), invitation.line);
    std::erase_if(errands, [](const Errand& one) { return !one.who->IsAvatar() || !IsOnFoot(*one.who); });
    return errands;
}

} // namespace Game::Tutorial
