#include "clubs/sport_water/sport/playables/CourtPlayable.h"

#include "location/core/doll/PersonageController.h"

namespace Location::SportClub {

COMPONENT(CourtPlayable, AItemPlayable, EnableFieldObjects, EnableGamePieces, ResetGamePieces)
COMPONENT(FieldPlayable, CourtPlayable)
COMPONENT(TennisTablePlayable, CourtPlayable)

void CourtPlayable::EnableFieldObjects(bool enable) {
    for (const PlayersPair& slot : players) slot.fieldPlayer->SetActive(enable);
}

void CourtPlayable::EnableGamePieces(bool enable) {
    for (const PlayersPair& slot : players)
        if (slot.gamePlayer) slot.gamePlayer->object->SetActive(enable);
}

void CourtPlayable::ResetGamePieces() {
    for (PlayersPair& slot : players) {
        const auto doll = std::exchange(slot.gamePlayer, nullptr);
        if (!doll) continue;
        doll->BreakTakers();
        doll->BreakAllActivitiesWithoutTyped();
        doll->EnableMainCollider(true);
    }
}

void CourtPlayable::ResetGamePiece(Object& player) {
    for (PlayersPair& slot : players)
        if (slot.gamePlayer && slot.gamePlayer->object == &player) slot.gamePlayer = nullptr;
}

// ---- football ----

void FieldPlayable::EnableFieldObjects(bool enable) {
    fieldBall->SetActive(enable);
    CourtPlayable::EnableFieldObjects(enable);
}

void FieldPlayable::EnableGamePieces(bool enable) {
    gameBall->SetActive(enable);
    CourtPlayable::EnableGamePieces(enable);
}

void FieldPlayable::ResetGamePieces() {
    gameBall->transform->SetPosition(startGameBallPosition);
    CourtPlayable::ResetGamePieces();
}

// ---- table tennis ----

void TennisTablePlayable::EnableFieldObjects(bool enable) {
    for (const auto& thing : fieldObjects) thing->SetActive(enable);
    CourtPlayable::EnableFieldObjects(enable);
}

void TennisTablePlayable::EnableGamePieces(bool enable) {
    for (const auto& thing : gameItems) thing->SetActive(enable);
    CourtPlayable::EnableGamePieces(enable);
}

} // namespace Location::SportClub
