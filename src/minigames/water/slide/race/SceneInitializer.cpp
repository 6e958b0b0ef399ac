#include "minigames/water/slide/race/SceneInitializer.h"

namespace Game::WaterSlide {

COMPONENT(GameFactory, Component)
COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnStarted() {
    track = gameFactory->CreateTrack();
    const Contestant rival = Contestant::Master(Contestant::OpponentFrom(enemies));
    ui = gameFactory->CreateUI();
    const Ref<Character> player = CreateRacer("Player", track->PlayerSpawnPosition());
    const Ref<Character> enemy = CreateRacer("Rival", track->EnemySpawnPosition());

    playerInput.emplace(std::vector<Ref<IInputSystem>>{keyboardInputSystem, ui->uiInputSystem});
    enemyInputSystem->Initialize(game);
    player->Initialize({.entity = Entity::Player,
                        .doll = Contestant::Player(),
                        .inputSystem = &*playerInput,
                        .movementDirectionCalculation = track->BeginMovementDirectionCalculation(),
                        .magnet = true,
                        .collector = true,
                        .layer = Layers::Player()});
    enemy->Initialize({.entity = Entity::Enemy,
                       .doll = rival,
                       .inputSystem = enemyInputSystem,
                       .movementDirectionCalculation = track->BeginMovementDirectionCalculation(),
                       .layer = Layers::Enemy()});

    ui->Initialize(uiCamera, worldCamera, player->collector, ProgressOf(*player), ProgressOf(*enemy),
                   *player->magnet);
    ui->Attend(player->Get<Rigidbody2DVelocityMovement>());
    track->finishChecker->OnFinished.Add(this, [this](Entity entity) {
        if (entity == Entity::Player) ui->FadeControls();
    });
    followSmoothCamera->target = player->transform;
    game->Initialize(player, enemy, ui->countdown, track->finishChecker, rival.character);
}

Ref<Character> SceneInitializer::CreateRacer(std::string name, Vec3 position) const {
    const Ref<Character> racer = gameFactory->CreateCharacter();
    racer->object->name = std::move(name);
    racer->transform->SetPosition(position);
    return racer;
}

Progress SceneInitializer::ProgressOf(const Character& racer) const {
    return std::make_shared<ProgressCalculation>(racer.transform, track->Way());
}

} // namespace Game::WaterSlide
