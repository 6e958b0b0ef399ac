/*
 * Carries a game from the end of the countdown to the win panel. Begin switches on input and
 * activates a level; its completion activates the next, while physics steps drain the bar. Hits
 * come back through Handle, which changes score and bar together. The empty bar is noticed only in
 * OnPhysicsStep, which then starts Finish. Initialize must come before Begin, which needs the gun
 * and the levels.
 */
#include "minigames/water/gun/Game.h"

namespace Game::WaterClub::WaterGun::Scripts {

COMPONENT(Game, Component)

constexpr int leastReward = 10, fullReward = 30; // diamonds; between them, one for each point
constexpr Vec3 textOffset{0, 4, 0};              // from the foot of a target
constexpr float panelDelay = 2;                  // s
constexpr float hintReach = 7;                   // units from the middle; farther out stand the prizes

void Game::Initialize(const UI& ui, Ref<Gun> waterGun, std::vector<Ref<TargetsLevel>> levels) {
    progressBar = ui.progressBar;
    scoreHitEffector = ui.scoreHitEffector;
    scoreView = ui.scoreView;
    gun = std::move(waterGun);
    targetsLevels = std::move(levels);
    hint->Choose = [this] { return ChooseTarget(); };
    hint->IsInVain = [this](const Engine::Finger&) { return !gun->IsSpraying(); };
    // Only after the gun is set, since this calls gun->Disable().
    SetPlaying(false);
    for (const auto& level : targetsLevels) level->Initialize(targetsFactory, this);
}

IdleHint::Move Game::ChooseTarget() const {
    const auto fromMiddle = [](const Target& target) { return std::abs(target.head->Position().x); };
    Ref<Target> best;
    for (const auto& target : World::FindAll<Target>()) {
        if (!target->isCanHit || target->IsLeaving() || target->targetType == TargetType::Bomb ||
            fromMiddle(*target) >= hintReach)
            continue;
        // The target that the hand already shows wins even when another is nearer to the middle,
        // so the hand doesn't jump about as targets glide past.
        if (target->head == hint->Shown().point) return {target->head};
        if (!best || fromMiddle(*target) < fromMiddle(*best)) best = target;
    }
    return {best ? best->head : nullptr};
}

void Game::Begin() {
    SetPlaying(true);
    ActivateLevel();
    AudioController::PlayVoice("variduv_73");
}

void Game::SetPlaying(bool plays) {
    SetEnabled(plays);
    hitter->SetEnabled(plays);
    hint->SetEnabled(plays);
    if (plays)
        gun->Enable();
    else
        gun->Disable();
}

void Game::ActivateLevel() {
    TargetsLevel& level = *targetsLevels.at(index);
    level.OnCompleted.Add(this, &Game::Level_OnCompleted);
    level.ActivateLevel();
}

void Game::Level_OnCompleted() {
    // Before index moves on, or the wrong level would be left. With a single level, index goes
    // from 0 back to 0, and a link that stayed would react twice to its next completion.
    targetsLevels[index]->OnCompleted.Remove(this, &Game::Level_OnCompleted);
    index = (index + 1) % targetsLevels.size();
    ActivateLevel();
}

void Game::Handle(Vec3 position, TargetType targetType) {
    const bool isCorrect = targetType == TargetType::Default;
    const int points = isCorrect ? 1 : -1;
    // A bomb at score 0 costs no point but still empties the bar by its share: at 0.05 for a hit,
    // 0.5 becomes 0.45.
    score = std::max(score + points, 0);
    progress = std::clamp(progress + float(points) * targetProgressValue, 0.f, 1.f);

    voiceReaction->Say(isCorrect ? correctTargetSpeaker : bombSpeaker);
    scoreView->SetScore(score);
    scoreHitEffector->Play(isCorrect, position + textOffset);
    AudioController::PlaySound(isCorrect ? "SFX_right_pair" : "SFX_wrong_pair");
    if (isCorrect) onPoint.Raise();
}

void Game::OnPhysicsStep() {
    // The speed grows by the same amount in each step, so the loss grows with the square of the
    // time. If 0.001 is added in steps of 0.02 s, the speed is 0.1 after 100 steps and about 0.1
    // of the bar has drained.
    progressDecreaseSpeed += progressDecreaseSpeedAdditional;
    progress -= Time::stepLength * progressDecreaseSpeed;
    progressBar->UpdateProgress(progress);
    if (progress <= 0) Start(Finish());
}

Steps Game::Finish() {
    // Ends the physics steps of this component as well; with the bar still empty, they would start
    // Finish again.
    SetPlaying(false);
    const auto entry = LeaderboardEntry::Register(scoreKey, Contestant::Player().Name(), score);
    // A score of 4 pays 10, 17 pays 17 and 45 pays 30.
    const int reward = std::clamp(score, leastReward, fullReward);
    PayReward(reward);
    VoicePlayer::PlayOneAsSolo(winnerSounds);

    // Who is still at it for the last hit goes on, too.
    for (const double end = Time::Now() + panelDelay; Time::Now() < end; co_await NextFrame())
        onPoint.Raise();
    WinPanelFactory::CreateWinPanel(WaterGunWinPanel, Scenes::WaterClubLocation, reward, entry);
}

} // namespace Game::WaterClub::WaterGun::Scripts
