#include "minigames/sport/soccer/dolls/Mood.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(Mood, Component)

constexpr int track = 1;         // above the moves of her body, which go on below
constexpr float fadeTime = 0.2f; // s

void Mood::Initialize(IGameStatusProvider& gameStatusProvider, Ref<IScore> matchScore) {
    score = matchScore;
    gameStatusProvider.OnChanged.Add(this, &Mood::Follow);
}

void Mood::Follow(GameStatus status) {
    const int before = std::exchange(lead, score->PlayerScore() - score->EnemyScore());
    const int gain = status == GameStatus::Completed ? lead : lead - before;
    if (status == GameStatus::Running)
        move.clear();
    else if (gain != 0)
        move = (gain > 0) == (side == Entities::Player) ? joy : sorrow;
    else if (status == GameStatus::Completed)
        move = joy;
}

void Mood::OnFrame() {
    const bool isDue = !move.empty() && animationStateMachine->IsIn<Animations::Idle>();
    if (std::exchange(isShown, isDue) == isDue) return;
    if (isDue)
        skeletonAnimation->GetAnimations().Set(track, move, true);
    else
        skeletonAnimation->GetAnimations().FadeOut(track, fadeTime);
}

} // namespace Game::SportClub::Soccer::Scripts
