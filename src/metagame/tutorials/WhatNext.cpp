#include "metagame/tutorials/WhatNext.h"

#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "engine/draw/Camera.h"
#include "engine/input/PointerDispatcher.h"
#include "location/core/Aim.h"
#include "location/core/LocationController.h"
#include "location/core/MovableActivity.h"
#include "location/core/TouchChecker.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/IsDoll.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/scene/ClubLessons.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonageWishController.h"
#include "metagame/tutorials/NextGame.h"
#include "metagame/tutorials/VainTaps.h"

namespace Game::Tutorial {

using Location::Activity, Location::ActivityTaker, Location::EntryPointController, Location::MovableActivity;
using Location::VisibleOnCameraController;
namespace Aim = Location::Aim;

COMPONENT(WhatNext, Component)

constexpr float untilPull = 1;                     // s after a tap on a card
constexpr float untilGreeted = 3;                  // s after a new doll is made; she rejoices on her card
constexpr float lookAgain = 1;                     // s after there was nothing to show
constexpr float longestPause = 45;                 // s; who plays on by herself is seldom led
constexpr float showTime = 30;                     // s that the hand stays
constexpr float pullLength = 7, pullHeight = 1.8f; // units; of the view's lower edge
constexpr float asShown = 0.5f;                    // of that length: a pull in which she follows the hand
constexpr double toFollow = 1.5;      // s from the hand until she begins, or takes another stroke
constexpr float untilNextPull = 0.5f; // s after it; the picture has just come to rest
constexpr float untilFetched = 15;    // s without a hand; who is at the picture's edge mostly comes nearer
constexpr float untilRide = 1;        // s after she has got her life buoy; then she walks off with it
constexpr float dollWidth = 2;        // units
constexpr float border = 3;           // units; what is held there pulls the view along
constexpr float atEnd = 0.1f;         // units that it can go on: it stands still there
constexpr Vec3 head{0, 5}, feet{0, 0.9f}; // in a doll's own measure
constexpr float shortest = 2.4f;          // units that it leads her: less does not look like a way

/// She only hops there, unless her price is paid.
static bool IsOnDollForSale(const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    const auto card = event && event->pressed
                          ? event->pressed->GetAbove<Characters_UI::Scripts::CharacterContainer>()
                          : nullptr;
    return card && card->IsForSale();
}

/// Her first dress comes before another doll.
static bool MayBeOffered(const Object& card) {
    return Engine::Preferences::Has(Location::ClubLessons::dressingHer) &&
           card.Get<GameResources::ResourceBilling>()->IsCanConsume();
}

void WhatNext::OnStarted() {
    ui = GetAbove<Characters_UI::Scripts::CharactersUI>();
    dolls = World::Find<Location::ModifiedCharactersFactory>();
    for (const auto& hint : {toDoll, invited.hint, play.hint}) IgnoreVainTaps(*hint);
    toDoll->IsInVain = [inClub = toDoll->IsInVain](const Engine::Finger& finger) {
        return IsOnDollForSale(finger) || inClub(finger);
    };
    toDoll->Choose = [this] { return LeadToDoll(); };
    invited.hint->Choose = [this] { return Lead(invited, &WhatNext::ShowInvited); };
    play.hint->Choose = [this] { return Lead(play, &WhatNext::ShowWhatToPlay); };
    Location::CameraMoving::movementStart.Add(
        this, [this] { isFollowing = Time::Now() - play.seenTime < toFollow; });
    Location::CameraMoving::fixEnd.Add(this, &WhatNext::OnPulled);
    Location::PersonageTaker::onSetActivity.Add(this, &WhatNext::OnGiven);
    NextGame::NoteVisit();
    Card::OnWanted.Add(this, [this](Card& card) { Await(card, untilPull); });
    ui->CreateDollHandler->OnMade.Add(this, [this](Card& card) { Await(card, untilGreeted); });
}

bool WhatNext::IsBusy() const {
    return isGameOn || MovableActivity::IsAnyHeld() || ui->CharactersPanel->IsLocked ||
           ui->CreateDollHandler->create->object->IsActive() || !dollsButton->IsShown();
}

// ---- who sees no doll ----

void WhatNext::Await(Card& card, float patience) {
    if (card.IsForSale() && !MayBeOffered(*card.object)) return;
    if (wanted.Get() != &card) toDoll->Insist(false); // that was about another one
    wanted = &card;
    CancelCalls();
    if (card.IsForSale()) return; // nobody is pressed to buy
    CallAfter(patience, &WhatNext::Insist);
}

void WhatNext::Insist() {
    if (!Engine::Fingers::Acting().empty())
        return CallAfter(untilPull, &WhatNext::Insist); // perhaps she pulls
    toDoll->Insist(bool(wanted));
}

WhatNext::Move WhatNext::LeadToDoll() {
    if (IsBusy()) return {};
    const bool isPanelUp = !ui->CharactersPanel->IsHidden();
    const bool canBeHad = wanted && (!wanted->IsForSale() || MayBeOffered(*wanted->object));
    if (wanted && !(isPanelUp && canBeHad && wanted->object->IsActive())) { // or she is in the club
        wanted = nullptr;
        toDoll->Insist(false);
        return {};
    }
    if (isPanelUp) return LeadOutOfPanel();
    const auto here = dolls->ActiveDollsInLocation();
    if (here.empty()) return {dollsButton->transform, nullptr, "lesson_dolls"};
    if (std::ranges::any_of(here, &Doll::IsVisible)) return {};
    return {portrait->transform, nullptr, "idle_where"};
}

WhatNext::Move WhatNext::LeadOutOfPanel() {
    const auto card = wanted ? wanted : ui->LoadDollManager->NewestOwnCard();
    if (!card && !dolls->ActiveDollsInLocation().empty())
        return {dollsButton->transform, nullptr, "idle_panel"};
    if (!card) return {newDoll->transform, nullptr, "lesson_new_doll"};
    if (!toDoll->Shown().point) ui->CharactersPanel->Reveal(*card->object);
    if (card->IsForSale()) return {card->object->Find("Price")->transform, nullptr, "buy_this"};
    return {card->transform, card->object->Find("Out")->transform, "lesson_bring_doll"};
}

// ---- who sees one ----

/// A doll who waits there for something, and would take it: rather one who has a part of what she needs.
static Ref<Location::PersonageController> WhoWaits(const Location::AGamePlace& game) {
    auto players = game.Players();
    std::ranges::stable_partition(players, [&](const auto& one) { return bool(game.ItemOf(*one)); });
    const auto waiting = std::ranges::find_if(players, [&](const auto& one) {
        return !one->activityComponent->isOnExceptionTaker && !game.LackedBy(*one).empty();
    });
    return game.IsPlayed() || game.IsResting() || waiting == players.end() ? nullptr : *waiting;
}

static bool IsHeldThere(const Location::AGamePlace& game, const MovableActivity& thing) {
    return std::ranges::any_of(game.Players(),
                               [&](const auto& one) { return one->takerComponent == thing.currentTaker; });
}

WhatNext::Move WhatNext::Lead(Turn& turn, bool (WhatNext::*find)(Turn&)) {
    const double now = Time::Now();
    if (!turn.hint->Shown().point) {
        if (now < turn.nextTime || IsBusy() || !ui->CharactersPanel->IsHidden()) return {};
        turn.nextTime = now + lookAgain;
        if (!(this->*find)(turn)) return {};
        turn.endTime = now + showTime;
        if (!turn.hint->IsFollowed()) turn.pause = std::min(2 * turn.pause, longestPause);
        World::Find<Location::CameraFollow>()->Stop(); // another doll would take the view along
    }
    if (now > turn.endTime || turn.isOver()) {
        turn.nextTime = now + turn.rest;
        return {};
    }
    turn.seenTime = now;
    turn.nextTime = now + turn.pause; // after she has done something
    if (turn.doll) VisibleOnCameraController::Hold(*turn.doll);
    return turn.shown;
}

/// Units from there to the middle of the view.
static float Away(const Component& place) {
    return place.transform->Position().x - Engine::Camera::Main()->View().Center().x;
}

/// The view stands still while something is carried from or to there, and all stays where the hand shows it.
static bool IsInView(const Component& thing) {
    const Engine::Camera& camera = *Engine::Camera::Main();
    const float away = Away(thing), beyond = std::abs(away) - (camera.View().width / 2 - border);
    if (beyond <= 0) return true;
    const Vec3 at = camera.transform->LocalPosition(), further = at + Vec3{std::copysign(border, away), 0};
    const float room = std::abs(Location::LocationController::CameraArea().Clamp(further).x - at.x);
    return room < atEnd && beyond < border - dollWidth;
}

std::vector<Ref<WhatNext::Doll>> WhatNext::DollsInView(bool (*isWanted)(const Doll&)) const {
    auto found = dolls->ActiveDollsInLocation();
    std::erase_if(found, [=](const auto& one) {
        return !IsInView(*one) || !isWanted(*one) || one->movementController->IsPassing();
    });
    const Ref<Object> followed = World::Find<Location::CameraFollow>()->Followed();
    std::ranges::stable_sort(found, {}, [&](const auto& one) { // hers before those who live there
        return std::tuple(one->object != followed, !one->IsAvatar(), one->skinsController->Skin()->ID());
    });
    return found;
}

bool WhatNext::ShowWhatToPlay(Turn& turn) {
    pull = 0;
    const auto showGame = [&] { return ShowGame(turn) || ShowWayToGame(turn); };
    if (std::exchange(isOnWay, false) && showGame()) return true;
    for (const Way lead : {&WhatNext::Show, &WhatNext::ShowWay})
        if (ShowWishedGame(turn, lead) || ShowMissingThing(turn, lead)) return true;
    return ShowWish(turn) || showGame();
}

static bool WantsToPlay(const Location::PersonageController& doll, const Location::AGamePlace& game) {
    return doll.wishController->IsItWishedActivity(*game.takerComponent) && game.IsCanPlay() &&
           game.ItemOf(doll) && !doll.IsOnTaker();
}

/// Where she can play as she wishes. If somebody waits at one of them, only there: each on a court of her own
/// they would wait for good.
static std::vector<Ref<Location::AGamePlace>> GamesFor(const Location::PersonageController& doll) {
    auto games = World::FindAll<Location::AGamePlace>();
    std::erase_if(games, [&](const auto& game) { return !WantsToPlay(doll, *game); });
    const auto awaits = [](const auto& game) { return !game->Players().empty(); };
    if (std::ranges::any_of(games, awaits)) std::erase_if(games, std::not_fn(awaits));
    return games;
}

bool WhatNext::ShowWishedGame(Turn& turn, Way lead) {
    for (const auto& one : dolls->ActiveDollsInLocation())
        for (const auto& game : GamesFor(*one)) {
            turn.doll = nullptr; // she stands there with it
            turn.isOver = [one, game] { return !one || !game || !WantsToPlay(*one, *game); };
            if ((this->*lead)(turn, *one->activityComponent, *game->takerComponent, "idle_bring"))
                return true;
        }
    return false;
}

bool WhatNext::ShowMissingThing(Turn& turn, Way lead) {
    for (const auto& game : World::FindAll<Location::AGamePlace>()) {
        const auto player = WhoWaits(*game);
        if (!player) continue;
        auto things = game->ThingsOf(game->LackedBy(*player));
        std::erase_if(things,
                      [&](const auto& thing) { return !thing->IsCanMove || IsHeldThere(*game, *thing); });
        std::ranges::sort(things, {}, [&](const auto& thing) {
            return std::pair(Location::IsDoll(thing->currentTaker.Get()),
                             Distance(thing->transform->Position(), player->transform->Position()));
        });
        turn.doll = nullptr; // her place keeps her
        turn.isOver = [game, player] { return !game || WhoWaits(*game) != player; };
        for (const auto& thing : things)
            if ((this->*lead)(turn, *thing, *player->takerComponent, "variduv_38")) return true;
    }
    return false;
}

/// She stands or walks about, or stands with something that she lets go when she is carried.
static bool CanBeLed(const Location::PersonageController& doll) {
    const bool isStanding = !doll.movementController->isMoving && !doll.IsOnTaker() && !doll.IsOnDraging();
    return VisibleOnCameraController::MayBeHeld(doll) || (isStanding && doll.isStartActivity);
}

/// One that a finger can bring her: the nearest of those that lie in view, and of a pile the first.
static Ref<MovableActivity> LifeBuoyFor(const Location::PersonageController& doll) {
    const auto touches = World::Find<Location::TouchChecker>();
    auto buoys = Location::AGamePlace::ThingsOf({ActivityType::LIFE_BUOY});
    std::erase_if(buoys, [&](const auto& one) { // some float, or are worn
        return one->currentTaker || !IsInView(*one) ||
               touches->ThingAt(one->transform->Position()) != one->object;
    });
    const auto nearest = std::ranges::min_element(
        buoys, {}, [&](const auto& one) { return std::abs(Away(*one) - Away(doll)); });
    return nearest == buoys.end() ? nullptr : *nearest;
}

bool WhatNext::ShowWish(Turn& turn) {
    const auto onFoot = std::ranges::count_if(
        dolls->ActiveDollsInLocation(), [](const auto& one) { return IsInView(*one) && CanBeLed(*one); });
    for (const auto& one : DollsInView(VisibleOnCameraController::MayBeHeld)) {
        const auto& wish = *one->wishController;
        if (!wish.IsHasWish()) continue;
        turn.doll = one;
        turn.isOver = [one] { return !one || !one->IsShown() || !one->wishController->IsHasWish(); };
        const auto thing = dynamic_cast<const MovableActivity*>(wish.wishedActivityObject.Get());
        if (thing && thing->IsCanMove && Show(turn, *thing, *one->takerComponent, "variduv_38")) return true;
        const auto& place = wish.wishedTakerObject;
        if (!place || !IsInView(*place)) continue;
        // There she stays for good, and somebody must be left to play with.
        if (place->takerType == TakerType::WATER_LONG_POOL && onFoot < 2) continue;
        if (place->IsUsedWith(ActivityType::LIFE_BUOY) && !one->isNeedLifeBuoy) {
            const auto buoy = LifeBuoyFor(*one);
            if (buoy && Show(turn, *buoy, *one->takerComponent, "variduv_38")) return true;
        } else if (Show(turn, *one->activityComponent, *place, "idle_bring"))
            return true;
    }
    return false;
}

void WhatNext::OnGiven(ActivityType kind, Doll& doll) {
    if (kind != ActivityType::LIFE_BUOY || play.doll.Get() != &doll || !play.hint->IsFollowed()) return;
    play.nextTime = 0;
    play.hint->GoOnIn(untilRide);
}

bool WhatNext::ShowInvited(Turn& turn) {
    for (const auto& invitation : World::FindAll<EntranceInvitation>()) {
        if (!invitation->IsOpen()) continue;
        if (invitation->IsTooDear()) {
            invitation->Close();
            continue;
        }
        invitation->TravelIfFar();
        return ShowEntrance(turn, *invitation->entrance, false, invitation->line.c_str());
    }
    return false;
}

bool WhatNext::ShowGame(Turn& turn) {
    const auto game = NextGame::Find();
    return game && ShowEntrance(turn, *game, true, "lesson_play");
}

bool WhatNext::ShowEntrance(Turn& turn, const EntryPointController& entrance, bool isForAll,
                            const char* line) {
    for (const auto& one : DollsInView(CanBeLed)) {
        if (!isForAll && !one->IsAvatar()) continue;
        turn.doll = one;
        turn.isOver = [one] { return !one || !(one->isOnDialog || CanBeLed(*one)); };
        if (Show(turn, *one->activityComponent, *entrance.Get<ActivityTaker>(), line)) return true;
    }
    return false;
}

bool WhatNext::ShowWayToGame(Turn& turn) {
    const auto game = NextGame::Find();
    if (!game) return false;
    isToGame = true;
    if (!IsInView(*game)) return ShowPull(turn, std::copysign(pullLength, Away(*game)));
    if (Time::Now() - turn.seenTime < untilFetched) return false;
    for (const auto& one : dolls->ActiveDollsInLocation())
        if (one->IsVisible() && !IsInView(*one) && CanBeLed(*one))
            return ShowPull(turn, std::copysign(border, Away(*one)));
    return false;
}

bool WhatNext::ShowPull(Turn& turn, float length) {
    const Engine::Camera& camera = *Engine::Camera::Main();
    const Rect view = camera.View();
    const Vec3 way{length, 0};
    const auto start =
        Aim::AtNothing(camera.WorldToScreen(Vec3{view.Center().x, view.Min().y + pullHeight} + way / 2));
    if (!start) return false;
    pulledFrom = view.Center().x;
    pull = length;
    from->SetPosition(camera.ScreenToWorld(*start));
    to->SetPosition(from->Position() - way);
    turn.shown = {from, to, "idle_look"};
    turn.doll = nullptr;
    turn.isOver = [this] { // somebody has come there, and would be taken instead
        return bool(World::Find<Location::TouchChecker>()->ThingAt(from->Position()));
    };
    return true;
}

void WhatNext::OnPulled() {
    const float gone = Engine::Camera::Main()->View().Center().x - pulledFrom;
    const bool follows = isFollowing && pull != 0 && gone / pull > asShown;
    isOnWay = follows && isToGame;
    if (!follows) return;
    play.nextTime = 0;
    play.hint->GoOnIn(untilNextPull);
}

bool WhatNext::ShowWay(Turn& turn, const Activity& carried, const ActivityTaker& place, const char* line) {
    const float width = Engine::Camera::Main()->View().width, start = Away(carried), end = Away(place);
    const bool isOneSeen = std::min(std::abs(start), std::abs(end)) < width / 2;
    if (!isOneSeen || std::abs(end - start) > width || (IsInView(carried) && IsInView(place))) return false;
    // The place comes as near as what is carried there stays in view.
    const float room = width / 2 - border, way = std::clamp((start + end) / 2, start - room, start + room);
    const Vec3 at = Engine::Camera::Main()->transform->LocalPosition();
    const float possible = Location::LocationController::CameraArea().Clamp(at + Vec3{way, 0}).x - at.x;
    isToGame = false;
    if (std::abs(possible) > shortest) return ShowPull(turn, std::clamp(possible, -pullLength, pullLength));
    return ShowCarrying(turn, carried, place, line);
}

bool WhatNext::Show(Turn& turn, const Activity& carried, const ActivityTaker& place, const char* line) {
    return IsInView(place) && IsInView(carried) && ShowCarrying(turn, carried, place, line);
}

/// Where the hand may take it, the best first; none: in its middle. A small child's finger lands beside that,
/// and shall not tear away what a doll holds.
static std::vector<std::optional<Vec2>> GripsOn(const Activity& carried) {
    const auto doll = carried.Get<Location::PersonageController>();
    const auto held = doll ? doll->takerComponent->TryToFindActivity() : nullptr;
    if (!held) return {std::nullopt};
    std::array ends{doll->transform->ToWorld(head), doll->transform->ToWorld(feet)};
    std::ranges::sort(ends, std::greater(),
                      [&](Vec3 end) { return Distance(end, held->transform->Position()); });
    return {ends[0], ends[1]};
}

bool WhatNext::ShowCarrying(Turn& turn, const Activity& carried, const ActivityTaker& place,
                            const char* line) {
    const Engine::Camera& camera = *Engine::Camera::Main();
    auto end = Aim::ToDrop(carried, place);
    if (!end && !IsInView(place))
        end = Aim::ToTravel(place.transform->Position()); // there it takes the view along
    if (!end) return false;
    to->SetPosition(camera.ScreenToWorld(*end));
    turn.shown = {from, to, line};
    for (const auto& grip : GripsOn(carried)) {
        const auto start = Aim::At(*carried.object, grip);
        if (!start) return false;
        from->SetPosition(camera.ScreenToWorld(*start));
        if (Distance(from->Position(), to->Position()) > shortest) return true;
    }
    return false;
}

} // namespace Game::Tutorial
