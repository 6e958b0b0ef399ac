#include "minigames/water/snake/snakes/PlayersSpawnerHandler.h"

#include "minigames/water/snake/snakes/OpponentMoving.h"
#include "minigames/water/snake/snakes/PlayerMoving.h"

namespace ZudoZizo::Snake {

COMPONENT(PlayersSpawnerHandler, Component)

constexpr Color playerColor{0, 1, 0}, rivalColor{1, 0, 0}, crowdColor{0, 0, 1};
constexpr Character lastResort = Character::Haru;

void PlayersSpawnerHandler::Initialize(Character playersDoll, Character botsDoll, bool inTutorial) {
    CreatePlayer(playersDoll, inTutorial);
    CreateBot(botsDoll);
}

Ref<Player> PlayersSpawnerHandler::CreatePlayer(Character character, bool inTutorial) {
    const auto snake = Engine::CopyAt(*player, {});
    snake->Get<PlayerMoving>()->SetJoystick(joystick);
    snake->InitCutScene(character, playerStartPosition->Position(), playerEndPosition->Position(),
                        inTutorial);
    snake->InPool.Add(this, [this] { InPool.Raise(); });
    Enlist(snake, playerColor);
    return snake;
}

Ref<Opponent> PlayersSpawnerHandler::CreateBot(Character character) {
    const auto snake = Engine::CopyAt(*opponent, borders->GetRandomPosition());
    snake->Get<OpponentMoving>()->SetLinkForObjectSpawn(objectSpawner);
    snake->Initialize(IsInPool(character) ? GetFreeCharacter() : character);
    Enlist(snake, rivalColor);
    return snake;
}

void PlayersSpawnerHandler::CreateBots(int count) {
    for (; count > 0; --count) CreateBot(GetFreeCharacter())->SetColor(crowdColor);
}

void PlayersSpawnerHandler::Enlist(Ref<BasePlayer> snake, Color color) {
    snake->Finish.Add(this, &PlayersSpawnerHandler::Hitted);
    snake->SetColor(color);
    players.push_back(std::move(snake));
}

bool PlayersSpawnerHandler::IsInPool(Character character) const {
    return std::ranges::any_of(players,
                               [&](const auto& snake) { return snake->GetCharacter() == character; });
}

Character PlayersSpawnerHandler::GetFreeCharacter() const {
    for (const Character master : aquaMasters)
        if (!IsInPool(master)) return master;
    return lastResort;
}

void PlayersSpawnerHandler::StopSnakes() {
    for (const auto& snake : players) snake->Stop();
}

void PlayersSpawnerHandler::Hitted(Ref<BasePlayer> snake) {
    snake->Stop();
    std::erase(players, snake);
    Loose.Raise(snake);
    Engine::CopyAt(*outSplash, snake->transform->Position());
    snake->object->SetActive(false);
}

void PlayersSpawnerHandler::OnHidden() {
    for (const auto& snake : players)
        if (snake) snake->Finish.Remove(this, &PlayersSpawnerHandler::Hitted);
}

} // namespace ZudoZizo::Snake
