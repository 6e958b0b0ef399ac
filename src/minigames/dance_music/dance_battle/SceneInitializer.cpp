/*
 * Builds the battle when the scene starts: the UI, the stage and both dancers are copied from
 * templates, joined together and handed to the game, which then begins. The order matters, since
 * each dancer needs a parent on the stage and a score view in the UI. The stage also fits the
 * camera to the screen, at once and after each resize.
 */
#include "minigames/dance_music/dance_battle/SceneInitializer.h"

#include "engine/draw/Display.h"
#include "framework/screen/SmartAspectRatio.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

constexpr int enemyOrder = -5;      // behind the player
constexpr float skyInFavour = 0.4f; // of the height that is seen besides

COMPONENT(Environment, Component)
COMPONENT(GameFactory, Component)
COMPONENT(SceneInitializer, Component)

void Environment::OnCreated() {
    for (const auto& speaker : animatedSpeakers) speaker->ApplyAnimationAmplitude(1);
}

void Environment::Frame(Engine::Camera& camera) const {
    // With a plain half height of 5 and a real one of 6, more is 1 and the camera moves up to 0.4.
    // The view then reaches from -5.6 to 6.4, and the hanging things go to 6.4.
    const float more = camera.halfHeight - KOZ::SmartAspectRatio::PlainSize(camera);
    const Vec3 at = camera.transform->Position();
    camera.transform->SetPosition({at.x, more * skyInFavour, at.z});
    hanging->SetPosition({0, more * skyInFavour + camera.halfHeight, 0});
}

void SceneInitializer::OnStarted() {
    const Ref<UI> ui = gameFactory->CreateUI();
    ui->Initialize(camera);
    ui->playerActionsViewContainer->Initialize(actionInfoProvider);
    ui->enemyActionsViewContainer->Initialize(actionInfoProvider);
    timer->Initialize(ui->timerView);
    const Ref<Environment> stage = gameFactory->CreateEnvironment();
    stage->Frame(*camera);
    // The lambda holds its own reference to the stage, which is a local variable here.
    Engine::Display::onResized.Add(this, [this, stage](int, int) { stage->Frame(*camera); });

    constexpr auto front = Contestant::StandingPose::Front;
    const Ref<Character> player =
        CreateDancer(Contestant::Player(front), *stage->playerParent, *ui->playerScoreView);
    const auto opponent = Contestant::OpponentFrom(enemyCharacters);
    const Ref<Character> enemy =
        CreateDancer(Contestant::Master(opponent, front), *stage->enemyParent, *ui->enemyScoreView);
    // CreateDancer() kept the doll's size in the world; this lets the opponent take the scale of
    // the parent instead.
    enemy->transform->SetScale(1);
    enemy->SetCharacterColor(enemyColor);
    enemy->GetSortingGroup().SetOrder(enemyOrder);

    game->Initialize(player, enemy, ui, stage->object->GetAllBelow<MiniGames::Spectator>());
    game->Begin(opponent);
}

Ref<Character> SceneInitializer::CreateDancer(const Contestant& who, Object& place, ScoreView& scoreView) {
    const Ref<Character> doll = gameFactory->CreateCharacter();
    doll->InitializeCharacter(who);
    // Keep::World also keeps the place in the world, so the doll is moved to the parent's origin
    // afterwards.
    doll->object->SetParent(&place, Keep::World);
    doll->transform->SetLocalPosition({});
    scoreView.Initialize(who);
    return doll;
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
