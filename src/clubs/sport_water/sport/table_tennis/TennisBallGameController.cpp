#include "clubs/sport_water/sport/table_tennis/TennisBallGameController.h"

#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(TennisBallGameController, Component, PlayHitRacket, PlayHitTable, ChangeOrderInLayer)

constexpr int racketSound = 5, tableSound = 6; // in the row of HIT_BALL

void TennisBallGameController::Strike(std::string_view stroke, int player) {
    anim->speed = 1;
    anim->Play(Engine::Text(stroke, player));
}

void TennisBallGameController::PlayHitRacket() {
    LocationSounds::PlayAt(*this, ActionsTypes::HIT_BALL, racketSound);
}
void TennisBallGameController::PlayHitTable() {
    LocationSounds::PlayAt(*this, ActionsTypes::HIT_BALL, tableSound);
}

} // namespace Location::SportClub
