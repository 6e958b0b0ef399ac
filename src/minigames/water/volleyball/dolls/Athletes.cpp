/*
 * Prepares the dolls for a match: the player's is dressed and mirrored, then joined to her input
 * and borders.
 */
#include "minigames/water/volleyball/dolls/Athletes.h"

#include "characters/looks/Fliper.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(Athlete, Component)
COMPONENT(Player, Athlete)
COMPONENT(Enemy, Athlete)

void Player::Initialize(const MiniGames::Contestant& contestant) {
    contestant.Dress(*doll);
    doll->Get<::Game::Scripts::CharactersModule::Fliper>()->Flip(*contestant.skin);
    // Mirrors whatever scale she has, so 0.5 becomes -0.5. A second call would turn her back
    // again.
    characterTransform->SetScale(characterTransform->Scale() * Vec3{-1, 1, 1});
}

void Player::Initialize(Ref<IInputSystem> inputSystem, Ref<Transform> leftBorder,
                        Ref<Transform> rightBorder) {
    inputSystemToMovementCommand->Initialize(inputSystem);
    characterBorderCheck->Initialize(leftBorder, rightBorder);
}

} // namespace Game::WaterClub::Volleyball::Scripts
