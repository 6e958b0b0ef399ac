#include "minigames/water/slide/race/Game.h"

namespace Game::WaterSlide {

COMPONENT(Game, Component)

constexpr float panelDelay = 2; // s after the player's finish
constexpr std::array winnerSounds{"variduv_21", "variduv_23", "variduv_24"};
constexpr std::array looserSounds{"variduv_12", "variduv_13", "variduv_14", "variduv_15"};

void Game::Initialize(Ref<Character> player, Ref<Character> enemy, Ref<Countdown> countdown,
                      Ref<FinishChecker> finishChecker, Contestant::Character enemyType) {
    this->player = player;
    this->enemy = enemy;
    this->finishChecker = finishChecker;

    charactersPreview->Complete.Add(this, [countdown](auto) { countdown->Activate(); });
    countdown->OnComplete.Add(this, &Game::Begin);
    finishChecker->OnFinished.Add(this, &Game::OnFinished);
    charactersPreview->Activate(enemyType);
}

void Game::Begin() {
    state = GameState::InProcess;
    player->BeginMovement();
    enemy->BeginMovement();
    AudioController::PlayVoice("variduv_79");
}

void Game::OnFinished(Entity entity) {
    if (!winner) winner = entity;
    if (std::erase(gameEntities, entity) == 0) return;
    state = GameState::Completed;

    const bool hasWon = winner == entity;
    AnimationStateMachine& moves = *(entity == Entity::Player ? player : enemy)->animationStateMachine;
    if (hasWon)
        moves.Enter<WinState>();
    else
        moves.Enter<LoseState>();
    if (entity == Entity::Enemy) return;

    finishChecker->OnFinished.Remove(this, &Game::OnFinished);
    if (hasWon)
        VoicePlayer::PlayOneAsSolo(winnerSounds);
    else
        VoicePlayer::PlayOneAsSolo(looserSounds);
    Start(End());
}

Steps Game::End() {
    const int reward = player->collector->TotalCount();
    PayReward(reward);
    co_await Seconds(panelDelay);
    if (winner == Entity::Player)
        WinPanelFactory::CreateWinPanel(WaterSlideWinPanel, Scenes::WaterClubLocation, reward);
    else
        WinPanelFactory::CreateWinPanel(WaterSlideLosePanel, Scenes::WaterClubLocation, reward);
}

} // namespace Game::WaterSlide
