#include "location/life/games/AGamePlace.h"

#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

COMPONENT(AGamePlace, Component, StartGame, ReloadPlaying, Activate)
COMPONENT(GamePlaceTaker, ActivityTaker)

constexpr float restAfterGame = 6; // s
constexpr float slotReach = 4.5f;  // units to both sides: who is let go between two slots is near one

void AGamePlace::OnCreated() { takerComponent = Get<GamePlaceTaker>(); }

// ---- waking and falling asleep ----

void AGamePlace::OnShown() {
    APersonageActivitiesChecker::OnShown();
    PersonageActivity::onStartDrag.Add(this, &AGamePlace::OnPickedUp);
    PersonageActivity::onEndDrag.Add(this, &AGamePlace::OnLetGo);
}

void AGamePlace::OnHidden() {
    APersonageActivitiesChecker::OnHidden();
    PersonageActivity::onStartDrag.Remove(this, &AGamePlace::OnPickedUp);
    PersonageActivity::onEndDrag.Remove(this, &AGamePlace::OnLetGo);
}

void AGamePlace::PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) {
    if (std::ranges::count(rules.items, kind)) Invite(player);
}

/// It may have fallen asleep, or been taken, since she got her thing.
void AGamePlace::OnPickedUp(PersonageController& player) {
    if (!isInviting && !SlotOf(player) && ItemOf(player)) Invite(player);
}

/// Asleep it can't take her, nor refuse her.
void AGamePlace::OnLetGo(PersonageController& player) {
    const bool isAsleep = !coll.empty() && !isInviting && IsCanPlay();
    if (!isAsleep || ItemOf(player) || TouchChecker::GetObjectToDrop(*player.activityComponent)) return;
    const float x = player.transform->Position().x;
    const bool isNear = std::ranges::any_of(players, [x](const PlayersPair& slot) {
        return std::abs(slot.fieldPlayer->transform->Position().x - x) < slotReach;
    });
    if (!isNear) return;
    for (const auto& thing : Things()) thing->Hop();
}

void AGamePlace::Invite(PersonageController& player) {
    if (!IsCanPlay()) return;
    if (rules.wakesOnce ? isInviting && initiator : player.IsOnTaker()) return;
    initiator = &player;
    Activate(true);
}

void AGamePlace::PersonageTaker_onBreakActivity(ActivityType kind, PersonageController& player) {
    if (!std::ranges::count(rules.items, kind) || gameStarted || isDismissing) return;
    if (!rules.sleepsForAnyone && initiator != &player) return;
    if (!rules.sleepsWithPlayers && !Players().empty()) return;
    initiator = nullptr;
    Activate(false);
    ClearPlayers();
}

void AGamePlace::Activate(bool on) {
    isInviting = on;
    for (const auto& area : coll)
        if (area) area->SetEnabled(on);
    ShowHints();
}

void AGamePlace::ShowHints() {
    for (const PlayersPair& slot : players)
        if (slot.playerHint) slot.playerHint->SetActive(isInviting && !slot.gamePlayer);
}

void AGamePlace::DeactivateTargetHint(const PersonageController& player) {
    const PlayersPair* slot = SlotOf(player);
    if (slot && slot->playerHint) slot->playerHint->SetActive(false);
}

// ---- who plays ----

void AGamePlace::SetPlayer(PersonageController& player) {
    if (players.empty() || SlotOf(player)) return;
    auto slot = std::ranges::min_element(players, {}, [&](const PlayersPair& one) {
        return Distance(one.fieldPlayer->transform->Position(), player.transform->Position());
    });
    if (slot->gamePlayer)
        slot = std::ranges::find_if(players, [](const auto& one) { return !one.gamePlayer; });
    if (slot == players.end()) return;
    slot->gamePlayer = &player;
    ShowHints();
}

std::vector<Ref<PersonageController>> AGamePlace::Players() const {
    std::vector<Ref<PersonageController>> dolls;
    for (const PlayersPair& slot : players)
        if (slot.gamePlayer) dolls.push_back(slot.gamePlayer);
    return dolls;
}

int AGamePlace::GetPlayersCount() const { return players.size() > 1 ? int(Players().size()) : 0; }

int AGamePlace::GetPreparedPlayersCount() const {
    return int(
        std::ranges::count_if(Players(), [this](const auto& doll) { return IsPlayerPrepared(*doll); }));
}

Ref<PersonageController> AGamePlace::GetPlayer(const PersonageController* lastPlayer,
                                               bool needToBePrepared) const {
    for (const auto& doll : Players())
        if (doll.Get() != lastPlayer && (!needToBePrepared || IsPlayerPrepared(*doll))) return doll;
    return nullptr;
}

const PlayersPair* AGamePlace::SlotOf(const PersonageController& player) const {
    for (const PlayersPair& slot : players)
        if (slot.gamePlayer.Get() == &player) return &slot;
    return nullptr;
}

Ref<Transform> AGamePlace::GetPlayablePosition(const PersonageController& player) const {
    if (players.empty()) return transform;
    const PlayersPair* slot = SlotOf(player);
    return (slot ? *slot : players.front()).fieldPlayer->transform;
}

Ref<Activity> AGamePlace::ItemOf(const PersonageController& player) const {
    for (const ActivityType kind : rules.items)
        if (auto item = player.takerComponent->TryToFindActivity(kind)) return item;
    return nullptr;
}

std::vector<Ref<MovableActivity>> AGamePlace::ThingsOf(const ActivityTaker::Kinds& kinds) {
    auto things = World::FindAll<MovableActivity>();
    std::erase_if(things, [&](const auto& one) { return !std::ranges::count(kinds, one->activityType); });
    return things;
}

Ref<ActivityTaker> AGamePlace::GoalOfLacked(const PersonageController& player) const {
    return player.takerComponent;
}

bool AGamePlace::IsCanPlay() const { return !gameStarted && Players().size() < players.size(); }

// ---- the game ----

void AGamePlace::RunGame(Steps game) {
    if (gameStarted) return;
    gameStarted = true;
    Activate(false);
    for (const auto& doll : Players()) {
        doll->StopDelayBreakActivityCoroutine();
        doll->StopDelayBreakTakerCoroutine();
    }
    Start(playRoutine, std::move(game));
}

bool AGamePlace::ConnectWishes(float seconds) {
    bool isWished = false;
    for (const auto& doll : Players()) {
        if (!doll->wishController->IsItWishedActivity(*takerComponent)) continue;
        doll->StartFillCompleteIndicator(seconds, ActivitiesTypes::Taker, false);
        doll->wishedIndicatorCompleted.AddOnce(this, &AGamePlace::OnPaid);
        isWished = true;
    }
    return isWished;
}

void AGamePlace::OnPaid(PersonageController&) {
    if (!ending) Start(ending, EndAfterAllHavePaid());
}

/// The other one's wish comes true in this very frame.
Steps AGamePlace::EndAfterAllHavePaid() {
    co_await NextFrame();
    OnWishIndicatorCompleted();
}

Ref<Activity> AGamePlace::HideItemOf(const PersonageController& player) {
    const auto item = ItemOf(player);
    if (!item) return nullptr;
    hiddenItems.push_back(item->object);
    item->object->SetActive(false);
    return item;
}

// ---- its end ----

void AGamePlace::StopGame() {
    Engine::Stop(playRoutine);
    Engine::Stop(ending);
    for (const auto& doll : Players()) doll->wishedIndicatorCompleted.Remove(this, &AGamePlace::OnPaid);
    for (const auto& item : std::exchange(hiddenItems, {}))
        if (item) item->SetActive(true);
    ResetGame();
    Activate(false);
}

void AGamePlace::FinalActions() {
    StopGame();
    for (const auto& doll : Players()) {
        doll->propsController->RemoveProps();
        doll->BreakAllActivitiesWithoutTyped();
        doll->EnableMainCollider(true);
        doll->DelayBreakCurrentTaker(restAfterGame);
        if (!rules.ending) continue;
        const int moves = int(PersonageAnimations::Get(*rules.ending).size());
        doll->animationController->PropsTransitionToIdleAnimation(*rules.ending, Random::Int(0, moves),
                                                                  doll->currentPosition);
    }
    gameStarted = false;
}

void AGamePlace::ReloadPlaying() {
    StopGame();
    ClearPlayers();
    gameStarted = false;
}

void AGamePlace::ClearPlayers() {
    for (const auto& doll : Players()) Dismiss(*doll);
}

void AGamePlace::ClearPlayer(PersonageController& player) {
    player.wishedIndicatorCompleted.Remove(this, &AGamePlace::OnPaid);
    for (PlayersPair& slot : players)
        if (slot.gamePlayer == &player) slot.gamePlayer = nullptr;
    ShowHints();
}

void AGamePlace::Dismiss(PersonageController& player) {
    const bool wasDismissing = std::exchange(isDismissing, true);
    ClearPlayer(player);
    player.StopEnjoyingPlace();
    if (!rules.keepsProps) player.propsController->RemoveProps();
    if (player.IsOnTaker()) {
        player.KillAllMovements();
        player.LeaveTaker();
    }
    player.BreakAllActivitiesWithoutTyped();
    player.EnableMainCollider(true);
    isDismissing = wasDismissing;
}

// ---- its place ----

void GamePlaceTaker::OnCreated() {
    if (activitiesTypes.empty()) activitiesTypes = {ActivityType::PERSONAGE};
    if (!activityPosition) activityPosition = transform;
    ActivityTaker::OnCreated();
}

void GamePlaceTaker::SetActivity(Activity& target) {
    SetActivityPosition(target.activityType);
    target.Action(this);
    Action(target);
    PostItemStandedEvent(target.activityType);
}

void GamePlaceTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    const auto doll = target ? target->Get<PersonageController>() : nullptr;
    if (doll && !Game().isDismissing) Game().OnPlayerLeft(*doll);
}

} // namespace Location
