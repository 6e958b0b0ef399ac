#include "clubs/sport_water/sport/football/FieldPlayable.h"

#include "location/core/doll/PersonageController.h"

namespace Location::SportClub {

COMPONENT(FieldPlayable, AItemPlayable, EnableFieldObjects, EnableGamePieces, ResetGamePieces)

void FieldPlayable::EnableFieldObjects(bool enable) {
    fieldBall->SetActive(enable);
    for (const PlayersPair& slot : players) slot.fieldPlayer->SetActive(enable);
}

void FieldPlayable::EnableGamePieces(bool enable) {
    gameBall->SetActive(enable);
    for (const PlayersPair& slot : players)
        if (slot.gamePlayer) slot.gamePlayer->object->SetActive(enable);
}

void FieldPlayable::ResetGamePieces() {
    gameBall->transform->SetPosition(startGameBallPosition);
    for (PlayersPair& slot : players) {
        const auto doll = std::exchange(slot.gamePlayer, nullptr);
        if (!doll) continue;
        doll->BreakTakers();
        doll->BreakAllActivitiesWithoutTyped();
        doll->EnableMainCollider(true);
    }
}

void FieldPlayable::ResetGamePiece(Object& player) {
    for (PlayersPair& slot : players)
        if (slot.gamePlayer == player.Get<PersonageController>()) slot.gamePlayer = nullptr;
}

} // namespace Location::SportClub
