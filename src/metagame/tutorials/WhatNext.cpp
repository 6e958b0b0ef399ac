#include "metagame/tutorials/WhatNext.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/draw/Camera.h"
#include "location/core/MovableActivity.h"
#include "location/core/TouchChecker.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "location/life/games/AGamePlace.h"
#include "metagame/tutorials/NextGame.h"
#include "metagame/tutorials/VainTaps.h"

namespace Game::Tutorial {

using Location::VisibleOnCameraController;

COMPONENT(WhatNext, Component)

constexpr float lookAgain = 1;        // s after there was nothing to show
constexpr float longestPause = 45;    // s; who plays on by herself is seldom led
constexpr float whileFollowed = 10;   // s at most, also after she has played alone for long
constexpr float showTime = 30;        // s that the hand stays
constexpr double toFollow = 1.5;      // s from the hand until she begins, or takes another stroke
constexpr float untilNextPull = 0.5f; // s after it; the picture has just come to rest
constexpr float untilFetched = 15;    // s without a hand; who is at the picture's edge mostly comes nearer
constexpr float fetching = 3;         // units that the view is pulled on to her then
constexpr float untilRide = 1;        // s after she has got her life buoy; then she walks off with it

void WhatNext::OnStarted() {
    ui = GetAbove<Characters_UI::Scripts::CharactersUI>();
    IgnoreVainTaps(*invited.hint);
    IgnoreVainTaps(*play.hint);
    invited.hint->Choose = [this] { return Lead(invited, &WhatNext::FindInvited); };
    play.hint->Choose = [this] { return Lead(play, &WhatNext::FindWhatToPlay); };
    Location::CameraMoving::movementStart.Add(this, [this] {
        if (Time::Now() - play.seenTime >= toFollow) play.way = {}; // she looks about by herself
    });
    Location::CameraMoving::fixEnd.Add(this, &WhatNext::OnPulled);
    Location::PersonageTaker::onSetActivity.Add(this, &WhatNext::OnGiven);
    NextGame::NoteVisit(Scripts::CharactersModule::CharacterTransferInfo::CabinetType);
}

bool WhatNext::IsBusy() const {
    return isBattleOn || Location::MovableActivity::Carried() || ui->CharactersPanel->IsLocked ||
           ui->CreateDollHandler->create->object->IsActive() || !dollsButton->IsShown();
}

// ---- when ----

static bool IsAnybody(bool (*isMeant)(const Location::PersonageController&)) {
    const auto dolls = World::Find<Location::ModifiedCharactersFactory>()->ActiveDollsInLocation();
    return std::ranges::any_of(dolls, [=](const auto& one) { return isMeant(*one); });
}

/// She has what she wished for, and soon pays: the child may watch, and nobody takes her away.
static bool EnjoysInView(const Location::PersonageController& doll) {
    return doll.completeIndicatorController->IsShown() && HandWay::IsInView(doll);
}

bool WhatNext::IsDue(const Turn& turn) {
    const double now = Time::Now();
    const bool isHandAwaited = turn.hint->IsFollowed() && now >= turn.seenTime + whileFollowed;
    return now >= turn.lookTime && (now >= turn.nextTime || isHandAwaited);
}

IdleHint::Move WhatNext::Lead(Turn& turn, bool (WhatNext::*find)()) {
    const double now = Time::Now();
    if (!turn.hint->Shown().point) {
        if (!IsDue(turn) || IsBusy() || !ui->CharactersPanel->IsHidden() || IsAnybody(EnjoysInView))
            return {};
        if (!(this->*find)()) {
            turn.lookTime = now + lookAgain;
            return {};
        }
        Aim(turn.way);
        if (now - turn.seenTime > lookAgain) { // else it only goes on after her
            turn.endTime = now + showTime;
            if (!turn.hint->IsFollowed()) turn.pause = std::min(2 * turn.pause, longestPause);
        }
        World::Find<Location::CameraFollow>()->Stop(); // another doll would take the view along
    }
    if (now > turn.endTime || IsOver(turn)) {
        turn.nextTime = now + turn.rest;
        return {};
    }
    if (turn.way.IsMissed()) {
        if (!GoAfter(turn) && !(this->*find)()) {
            turn.nextTime = now;
            return {};
        }
        Aim(turn.way);
    }
    turn.seenTime = now;
    turn.nextTime = now + turn.pause; // after she has done something
    if (turn.errand && turn.errand->who) VisibleOnCameraController::Hold(*turn.errand->who);
    if (turn.way.pull != 0) return {from, to, "idle_look"};
    const Errand& errand = *turn.errand;
    if (errand.button) return {errand.button, nullptr, errand.line};
    return {from, to, errand.line};
}

void WhatNext::Aim(const HandWay& way) {
    from->SetPosition(way.from);
    to->SetPosition(way.to);
}

bool WhatNext::GoAfter(Turn& turn) {
    const auto way = HandWay::Along(*turn.errand->carried, *turn.errand->place);
    if (way) turn.way = *way;
    return bool(way);
}

bool WhatNext::IsOver(const Turn& turn) const {
    if (turn.way.pull == 0) return turn.errand->isOver();
    // somebody has come there, and would be taken instead; the hand stays on the screen while the view moves
    return bool(World::Find<Location::TouchChecker>()->ThingAt(from->Position()));
}

void WhatNext::OnPulled() {
    isOnWay = play.way.IsPulled() && !play.errand;
    if (!play.way.IsPulled()) return;
    World::Find<VisibleOnCameraController>()->BringOneNear(); // who shall play comes along
    play.nextTime = 0;
    play.pause = firstPause; // who follows it only now and then would wait too long for the next pull
    play.hint->GoOnIn(untilNextPull);
}

void WhatNext::OnGiven(ActivityType kind, Location::PersonageController& doll) {
    const bool isHers = play.errand && play.errand->who.Get() == &doll;
    if (kind != ActivityType::LIFE_BUOY || !isHers || !play.hint->IsFollowed()) return;
    play.nextTime = 0;
    play.hint->GoOnIn(untilRide);
}

// ---- what ----

bool WhatNext::FindInvited() {
    for (const auto& invitation : World::FindAll<EntranceInvitation>()) {
        if (!invitation->IsOpen()) continue;
        if (invitation->IsTooDear()) {
            invitation->Close();
            continue;
        }
        invitation->TravelIfFar();
        return Take(invited, Errands::Invited(*invitation), HandWay::InView);
    }
    return false;
}

/// A game that somebody has begun is finished first: it gets what it lacks, and the child may watch while it
/// is played or somebody comes.
bool WhatNext::FindWhatToPlay() {
    auto atGames = Errands::AtGames();
    std::erase_if(atGames, [this](const Errand& one) { return !IsAwaited(one); });
    if (Take(play, atGames, HandWay::InView) || Take(play, atGames, HandWay::FromAfar)) return true;
    if (Errands::IsGameOn()) {
        World::Find<VisibleOnCameraController>()->BringOneNear();
        return false;
    }
    if (std::exchange(isOnWay, false) && FindNextGame()) return true; // no wish holds her up
    return Take(play, Errands::ForWishes(), HandWay::InView) || FindNextGame();
}

/// She is near, or was when the view set out for her.
bool WhatNext::IsAwaited(const Errand& errand) const {
    const bool isOnWayForHer = play.way.pull != 0 && play.errand && play.errand->who == errand.who;
    return HandWay::IsNear(*errand.who) || isOnWayForHer;
}

/// Soon she can be led.
static bool IsPassingInView(const Location::PersonageController& doll) {
    const auto& legs = *doll.movementController;
    return legs.isMoving && legs.IsPassing() && HandWay::IsInView(doll);
}

/// For who can't come by herself. Carried along the view's edge she may come past the game, and back past it,
/// for ever: so the view is first pulled on to both, if there is room for them.
static std::optional<HandWay> Bring(const Location::Activity& doll, const Location::ActivityTaker& game) {
    if (!HandWay::IsInView(doll)) return std::nullopt;
    const auto way = HandWay::FromAfar(doll, game);
    return way ? way : HandWay::Along(doll, game);
}

bool WhatNext::FindNextGame() {
    if (NextGame::IsMapNext()) {
        NextGame::NoteVisit(CabinetType::NONE); // once: who stays sees all games again before that
        play.errand = {.line = "variduv_1", .isOver = [] { return false; }, .button = wayOut->transform};
        play.way = {};
        return true;
    }
    const auto game = NextGame::Find();
    if (!game) return false;
    const auto errands = Errands::Leading(*game->Get<Location::ActivityTaker>(), "lesson_play");
    const float away = HandWay::Away(*game);
    // The last pull went to a doll: without her, the view would only go there and back.
    if (away * play.way.pull < 0 && Take(play, errands, HandWay::Along)) return true;
    // Who is free comes walking when the view goes there, and who is busy comes later.
    if (!HandWay::IsInView(*game) && (errands.empty() || IsAnybody(VisibleOnCameraController::IsFree)))
        return TakePull(away);
    return Take(play, errands, Bring) || FindWhoPlays(errands);
}

bool WhatNext::FindWhoPlays(const std::vector<Errand>& errands) {
    if (Time::Now() - play.seenTime <= untilFetched || IsAnybody(IsPassingInView)) return false;
    const auto away = [](const Errand& one) { return std::abs(HandWay::Away(*one.who)); };
    const auto nearest = std::ranges::min_element(errands, {}, away);
    if (nearest == errands.end() || HandWay::IsInView(*nearest->who)) return false;
    const float way = HandWay::Away(*nearest->who);
    return TakePull(nearest->who->IsVisible() ? std::copysign(fetching, way) : way);
}

bool WhatNext::Take(Turn& turn, const std::vector<Errand>& errands, decltype(HandWay::InView) find) {
    for (const Errand& errand : errands)
        if (const auto way =
                errand.button ? HandWay::Tap(*errand.button) : find(*errand.carried, *errand.place)) {
            turn.errand = errand;
            turn.way = *way;
            return true;
        }
    return false;
}

bool WhatNext::TakePull(float length) {
    const auto way = HandWay::Pull(length);
    if (!way) return false;
    play.errand.reset();
    play.way = *way;
    return true;
}

} // namespace Game::Tutorial
