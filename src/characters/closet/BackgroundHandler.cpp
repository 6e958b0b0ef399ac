/*
 * Switches four rooms on or off by comparing the location with each club, so that each call also
 * hides the room shown before.
 */
#include "characters/closet/BackgroundHandler.h"

namespace FittingScene {

COMPONENT(BackgroundHandler, Component)

void BackgroundHandler::SetBackgroundImage(LocationType locationType) {
    water->SetActive(locationType == LocationType::WATER_CLUB);
    dance->SetActive(locationType == LocationType::DANCE_CLUB);
    sport->SetActive(locationType == LocationType::SPORT_CLUB);
    draw->SetActive(locationType == LocationType::DRAW_CLUB);
}

} // namespace FittingScene
