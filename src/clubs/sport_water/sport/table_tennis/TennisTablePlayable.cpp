#include "clubs/sport_water/sport/table_tennis/TennisTablePlayable.h"

#include "location/core/doll/PersonageController.h"

namespace Location::SportClub {

COMPONENT(TennisTablePlayable, AItemPlayable, EnableFieldObjects, EnableGamePieces, ResetGamePieces)

void TennisTablePlayable::EnableFieldObjects(bool enable) {
    for (const auto& thing : fieldObjects) thing->SetActive(enable);
    for (const PlayersPair& slot : players) slot.fieldPlayer->SetActive(enable);
}

void TennisTablePlayable::EnableGamePieces(bool enable) {
    for (const auto& thing : gameItems) thing->SetActive(enable);
    for (const PlayersPair& slot : players)
        if (slot.gamePlayer) slot.gamePlayer->object->SetActive(enable);
}

void TennisTablePlayable::ResetGamePieces() {
    for (PlayersPair& slot : players) {
        const auto doll = std::exchange(slot.gamePlayer, nullptr);
        if (!doll) continue;
        doll->BreakTakers();
        doll->BreakAllActivities();
        doll->EnableMainCollider(true);
    }
}

void TennisTablePlayable::ResetGamePiece(Object& player) {
    for (PlayersPair& slot : players)
        if (slot.gamePlayer && slot.gamePlayer->object == &player) slot.gamePlayer = nullptr;
}

} // namespace Location::SportClub
