#include "minigames/sport/stack_jump/game/GameLogic.h"

#include "engine/device/Preferences.h"
#include "engine/input/Fingers.h"
#include "foundation/world/PointerSystem.h"
#include "metagame/finger_hints/Gestures.h"
#include "minigames/sport/stack_jump/AudioMaterials.h"

namespace Game::StackJump {

namespace Preferences = Engine::Preferences;

COMPONENT(GameLogic, Component)

constexpr int highestRecord = 100'000; // a day of jumping; a higher one is damaged
constexpr int diamondsPerBonus = 10;
constexpr float entryDistance = 7;     // units beside its slot, where a tile appears
constexpr float easySpeed = 3;         // units/s; above it her jumps get quicker with the tiles,
constexpr float quickestJump = 1.5f;   // up to so many times
constexpr float cameraTime = 0.5f;     // s to the next slot
constexpr float bowLift = 3;           // units above the record's slot
constexpr float hintDelay = 1;         // s that the first tile slides before it waits for her
constexpr Vec3 hintOffset{3, 3.5f, 0}; // from the free slot
constexpr float hintScale = 0.5f;
constexpr float tapDistance = 4;              // units from its slot; a jump that starts now ends on the tile
constexpr int remindersPerHeart = 10;         // tiles that wait after a lost heart; one of ten has a bonus
constexpr float reminderTime = 4;             // s that each of them waits at most
constexpr Vec3 reminderOffset{3, -3, 0};      // from the free slot; her own hand hides no tile there
constexpr float linesGap = 0.25f;             // s between the two opening lines
constexpr float bonusPause = 1, hitPause = 1; // s until the next tile
constexpr float crackDelay = 1;               // s until the lost heart breaks
constexpr Vec3 lostHeartOffset{0, 2, 0};
constexpr float shadeAlpha = 0.5f, shadeTime = 0.2f; // s
constexpr float panelDelay = 2;                      // s after the last heart

void GameLogic::Initialize(Ref<Character> doll, Ref<ScoreView> view, Countdown& countdown,
                           Ref<CollectorCounterView> counter) {
    character = doll;
    scoreView = view;
    character->collisionChecker->OnHit.Add(this, &GameLogic::OnHit);
    character->collisionChecker->OnLanded.Add(this, &GameLogic::OnLanded);
    tileTargetPosition = startPosition;
    camera->transform->SetPosition(tileTargetPosition + cameraOffset);

    diamondBonusActivator = std::make_shared<DiamondBonusActivator>(
        counter, character->transform, positionCalculation, diamondPickUp, *this, diamondsPerBonus);
    bonusActivators = {std::make_shared<MegaJumpBonusActivator>(character, camera, *this, *this, scoreView),
                       diamondBonusActivator,
                       std::make_shared<HeartBonusActivator>(health, character->transform, heartPickUp)};

    countdown.OnComplete.Add(this, &GameLogic::Begin);
    LoadRecord();
    countdown.Activate();
}

void GameLogic::LoadRecord() {
    const std::optional<int> saved = Preferences::GetIntWithin(recordKey, 0, highestRecord);
    if (!saved) return;
    prevScore = *saved;
    bow = gameFactory->CreateBow();
    bow->transform->SetPosition(startPosition +
                                Vec3{0, float(prevScore) * TileFactory::tileHeight + bowLift, 0});
}

void GameLogic::Begin() {
    inGame = true;
    TileSpawn();
    if (!tutorial->IsTutorialCompleted()) Start(ShowFirstTap());
    AudioController::Play({"variduv_36", "variduv_37"}).LikeVoice().Intervals({0, linesGap}).Start();
}

Steps GameLogic::ShowFirstTap() {
    co_await Engine::PhysicsSeconds(hintDelay);
    ShowHand(hintOffset);
    hint->SetEnabled(true);
}

// Who only hammers on the screen sees when a tap helps. Who does nothing isn't waited for.
Steps GameLogic::RemindOfTap() {
    --reminders;
    const Ref<Tile> tile = currentTile;
    while (std::abs(tile->transform->Position().x - tileTargetPosition.x) > tapDistance)
        co_await Engine::NextFrame();
    ShowHand(reminderOffset);
    co_await Engine::PhysicsSeconds(reminderTime);
    HideHand();
}

void GameLogic::ShowHand(Vec3 offset) {
    multiplier = 0;
    KeepTapping(fingerTutorial, tileTargetPosition + offset).SetScale(hintScale);
}

void GameLogic::HideHand() {
    multiplier = 1;
    fingerTutorial.reset();
}

void GameLogic::JumpIfTapped() {
    if (!inGame || !Engine::FirstFinger::IsPressed() || character->IsInJump()) return;
    if (Scripts::Utils::PointerUtils::IsPointerOverUIObject()) return;
    if (!tutorial->IsTutorialCompleted()) {
        if (!fingerTutorial) return;
        tutorial->SetTutorialCompleted();
        hint->SetEnabled(false);
    }
    if (fingerTutorial) {
        Engine::Stop(reminder);
        HideHand();
    }
    character->Enter<DefaultJumpState>();
}

void GameLogic::TileSpawn() {
    Tile& tile = tileFactory->CreateTile(true);
    const Side from = Random::Int(0, 2) == 0 ? Side::Left : Side::Right;
    if (from == Side::Left)
        character->sight->Left();
    else
        character->sight->Right();
    SendTile(tile, from, speed);
    if (!tile.HasBonus()) tile.OnTargetReached.Add(this, &GameLogic::IncreaseScoreAndSpawnTile);

    speed = std::clamp(speed * speedMultiplier, 0.f, maxSpeed);
    character->defaultJump->timeScale =
        Engine::Mix(1.f, quickestJump, Engine::InverseLerp(easySpeed, maxSpeed, speed));
    MoveCameraTo(tileTargetPosition);
    if (reminders > 0) Start(reminder, RemindOfTap());
}

void GameLogic::SendTile(Tile& tile, Side from, float unitsPerSecond) {
    currentTile = &tile;
    tile.transform->SetPosition(tileTargetPosition + Vec3{float(from) * entryDistance, 0, 0});
    tile.MoveTo(tileTargetPosition, unitsPerSecond);
    tileTargetPosition.y += TileFactory::tileHeight;
}

void GameLogic::MoveCameraTo(Vec3 slot) {
    Tween::Move(camera->transform, slot + cameraOffset, cameraTime).Ease(Ease::Linear);
}

void GameLogic::IncreaseScoreAndSpawnTile() {
    if (isTileSpawnProhibited) return;
    IncreaseScore();
    TileSpawn();
}

void GameLogic::IncreaseScore() {
    scoreView->SetScore(scoreView->Score() + 1);
    if (scoreView->Score() == prevScore) bow->Activate();
}

void GameLogic::Activate(BonusType type) {
    for (const auto& activator : bonusActivators)
        if (activator->IsCanActivate(type)) return activator->Activate(type);
}

void GameLogic::OnLanded(Tile& tile) {
    tile.OnLand(character->transform->Position().x);
    if (tile.HasBonus()) { // first, so that its tile does not score
        const BonusType type = tile.GetBonus()->Get<Bonus>()->bonusType;
        tile.ClearBonus();
        Activate(type);
        if (type != BonusType::MegaJump) Start(PauseForBonus());
    }
    if (tile.IsMoving()) {
        tile.StopMovement();
        if (&tile == currentTile.Get()) IncreaseScoreAndSpawnTile();
    }
    voiceReaction->Say(correctSounds);
}

Steps GameLogic::PauseForBonus() {
    isTileSpawnProhibited = true;
    co_await Engine::PhysicsSeconds(bonusPause);
    isTileSpawnProhibited = false;
    TileSpawn();
}

void GameLogic::OnHit(Tile& tile) {
    if (!inGame) return;
    tile.StopMovement();
    if (tile.transform->Position().x < character->transform->Position().x)
        tile.FallLeft();
    else
        tile.FallRight();
    tileTargetPosition.y -= TileFactory::tileHeight;
    health->RemoveHealth();

    CallAfter(crackDelay, {this, [] { AudioController::PlaySound(AudioMaterials::lossHeart); }});
    lostHeartParticle->transform->SetPosition(character->transform->Position() + lostHeartOffset);
    lostHeartParticle->Play();
    Start(health->CurrentHealth() > 0 ? Recover() : Lose());
}

Steps GameLogic::Recover() {
    character->playSadAnimationOnHit->PlayAnimations();
    co_await Seconds(hitPause);
    reminders = remindersPerHeart;
    if (!isTileSpawnProhibited) TileSpawn();
}

Steps GameLogic::Lose() {
    if (scoreView->Score() > prevScore) {
        Preferences::SetInt(recordKey, scoreView->Score());
        Preferences::Flush();
    }
    inGame = false;
    LookTween::Fade(lossFade, shadeAlpha, shadeTime);
    AudioController::PlaySound("ex_slight_fright_3");
    character->SetSadIdleAnimations();
    character->Enter<IdleState>();
    VoicePlayer::PlayVoiceAsSolo("variduv_21");
    const int reward = diamondBonusActivator->TotalCountCollected();
    PayReward(reward);
    const auto entry =
        LeaderboardEntry::Register("StackJump_Score", Contestant::Player().Name(), scoreView->Score());
    co_await Seconds(panelDelay);
    WinPanelFactory::CreateWinPanel(StackJumpWinPanel, Scenes::SportClubLocation, reward, entry);
}

} // namespace Game::StackJump
