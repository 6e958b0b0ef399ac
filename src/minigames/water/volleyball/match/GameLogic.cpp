#include "minigames/water/volleyball/match/GameLogic.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(GameLogic, Component)

void GameLogic::OnCreated() {
    charactersPreview->Complete.Add(this, [this](auto) {
        PauseMovement();
        countdown->Activate();
    });
}

void GameLogic::Initialize(Ref<Countdown> newCountdown, Ball& ball, Side left, Side right) {
    countdown = newCountdown;
    player = left;
    enemy = right;
    countdown->OnComplete.Add(this, &GameLogic::Serve);
    ball.OnGround.Add(this, &GameLogic::OnGround);
}

void GameLogic::PauseMovement() {
    for (const Side& side : {player, enemy}) side.doll->inputSystemToMovementCommand->PauseAndStopMovement();
}

void GameLogic::Serve() {
    inGame = true;
    for (const Side& side : {player, enemy}) side.doll->inputSystemToMovementCommand->Enable();
    ballController->SpawnBall();
    if (!std::exchange(speakerIsPlayed, true)) VoicePlayer::PlayVoiceAsSolo("variduv_86");
}

void GameLogic::OnGround(VolleyballEntities goalCreator) {
    if (std::exchange(inGame, false)) Start(EndRally(goalCreator));
}

Steps GameLogic::EndRally(VolleyballEntities goalCreator) {
    PauseMovement();
    const bool isHers = goalCreator == VolleyballEntities::Player;
    const auto glad = (isHers ? player : enemy).doll->characterStateMachine;
    glad->Enter<FunState>();
    (isHers ? enemy : player).doll->characterStateMachine->Enter<SadState>();
    AudioController::PlaySound(isHers ? "sfx_goal_2" : "sfx_loss_ball", StreamGroup::FX);
    if (isHers) onPlayersPoint.Raise();
    victoryChecker->PayForLastPoint(goalCreator);
    co_await VoicePlayer::PlayOneAsSolo(isHers ? winnerSounds : looserSounds);

    if (victoryChecker->TryToCheckWinner(goalCreator)) {
        co_await Until([glad] { return glad->IsIn<IdleState>(); });
        glad->Enter<FunState>(); // until the panel covers her
        co_return;
    }
    for (const Side& side : {player, enemy}) side.doll->positionReset->EnableReset(*side.spawnPoint);
    countdown->Activate();
}

} // namespace Game::WaterClub::Volleyball::Scripts
