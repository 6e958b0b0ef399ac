#include "clubs/sport_water/water/courts/WaterGamePlacesController.h"

#include "clubs/sport_water/water/courts/BallCourt.h"
#include "engine/physics/Colliders.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

COMPONENT(WaterGamePlacesController, Component)

using Places = WaterGamePlacesController;

void Places::OnStarted() {
    for (Object* spot : object->Children()) positions.push_back({.position = spot->transform});
}

void Places::OnShown() {
    WaterBallPlaceController::onPlayerSet.Add(this, &Places::ChangeInitiator);
    PersonageTaker::onSetActivityPosition.Add(this, &Places::OnItemGiven);
    PersonageTaker::onBreakActivityPosition.Add(this, &Places::OnItemTaken);
    PersonageActivity::onBreakTaker.Add(this, &Places::OnPlaceLeft);
    PersonageActivity::onStartDrag.Add(this, &Places::OnPickedUp);
    PersonageActivity::onEndDrag.Add(this, &Places::OnLetGo);
}

void Places::OnHidden() {
    WaterBallPlaceController::onPlayerSet.Remove(this, &Places::ChangeInitiator);
    PersonageTaker::onSetActivityPosition.Remove(this, &Places::OnItemGiven);
    PersonageTaker::onBreakActivityPosition.Remove(this, &Places::OnItemTaken);
    PersonageActivity::onBreakTaker.Remove(this, &Places::OnPlaceLeft);
    PersonageActivity::onStartDrag.Remove(this, &Places::OnPickedUp);
    PersonageActivity::onEndDrag.Remove(this, &Places::OnLetGo);
}

// ---- what the dolls do ----

void Places::OnItemGiven(ActivityType kind, PersonageController& doll) {
    if (kind == activityType && !doll.IsOnTaker()) CreatePlace(doll);
}

/// There was no room for her court when she got her ball, or it went when another doll left it.
void Places::OnPickedUp(PersonageController& doll) {
    const bool hasBall = bool(doll.takerComponent->TryToFindActivity(activityType));
    if (hasBall && !HasCourt(doll)) OnItemGiven(activityType, doll);
    WidenCourts(hasBall && !doll.wishController->IsItWishedActivity(WishType::WANT_SWIM));
}

/// Also if some other place takes it out of her hand: else her court would block its spot for good.
void Places::OnItemTaken(ActivityType kind, PersonageController& doll) {
    const auto& place = doll.activityComponent->currentTaker;
    const bool isOnCourt = doll.IsOnTaker() && place && place->takerType == takerType;
    if (kind == activityType && !isOnCourt) DeletePlace(doll);
}

void Places::OnPlaceLeft(TakerType kind, PersonageController& doll) {
    if (kind == takerType) DeletePlace(doll);
}

void Places::ChangeInitiator(PersonageController& doll, Object& court) {
    for (PlaceInitiatorPair& pair : pairs)
        if (pair.place == &court && !pair.IsOf(doll)) pair.initiators.push_back(&doll);
}

// ---- the courts ----

Places::Position* Places::GetNearPosition(const PersonageController& doll) {
    const auto away = [&](const Position& spot) {
        return Distance(spot.position->Position(), doll.transform->Position());
    };
    Position* nearest = nullptr;
    for (Position& spot : positions)
        if (!spot.place && (!nearest || away(spot) < away(*nearest))) nearest = &spot;
    return nearest;
}

void Places::CreatePlace(PersonageController& doll) {
    Position* spot = GetNearPosition(doll);
    if (!spot) return;
    spot->place = Engine::Copy(*gamePlaceTemplate, &*spot->position->object);
    spot->place->transform->SetPosition(spot->position->Position());
    pairs.push_back({spot->place, {&doll}});
}

bool Places::PlaceInitiatorPair::IsOf(const PersonageController& doll) const {
    return std::ranges::count(initiators, &doll, &Ref<PersonageController>::Get) > 0;
}

bool Places::HasCourt(const PersonageController& doll) const {
    return std::ranges::any_of(pairs, [&](const auto& pair) { return pair.IsOf(doll); });
}

void Places::WidenCourts(bool wide) {
    const auto usual = gamePlaceTemplate->Get<Engine::BoxCollider>();
    for (const Position& spot : positions) {
        if (!spot.place) continue;
        float left = 0, right = 0; // the farthest free spots, from here
        for (const Position& other : positions) {
            if (!wide || other.place) continue;
            const float way = other.position->Position().x - spot.position->Position().x;
            left = std::min(left, way);
            right = std::max(right, way);
        }
        const auto area = spot.place->Get<Engine::BoxCollider>();
        area->SetSize(usual->Size() + Vec2{right - left, 0});
        area->SetOffset(usual->Offset() + Vec2{(left + right) / 2, 0});
    }
}

void Places::DeletePlace(PersonageController& doll) {
    const auto isOver = [&](const PlaceInitiatorPair& pair) {
        return pair.IsOf(doll) && pair.place->Get<IGamePlace>()->GetPlayersCount() <= 1;
    };
    // A court's reset sends its doll away and takes her ball, and both lead here again. So each pair leaves
    // the list first, and the search begins anew.
    for (;;) {
        const auto pair = std::ranges::find_if(pairs, isOver);
        if (pair == pairs.end()) return;
        const Ref<Object> court = pair->place;
        pairs.erase(pair);
        court->Get<IGamePlace>()->ReloadPlaying();
        ClearPosition(*court);
        Destroy(court);
    }
}

void Places::ClearPosition(const Object& court) {
    for (Position& spot : positions)
        if (spot.place.Get() == &court) spot.place = nullptr;
}

} // namespace Location::WaterClub
