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
        feeling = {};
    else if (gain != 0)
        feeling = (gain > 0) == (side == Entities::Player) ? joy : sorrow;
    else if (status == GameStatus::Completed)
        feeling = joy;
}

void Mood::OnFrame() {
    const std::string& move =
        animationStateMachine->IsIn<Animations::Idle>() ? feeling.standing : feeling.running;
    if (std::exchange(shown, move) == move) return;
    if (move.empty())
        skeletonAnimation->GetAnimations().FadeOut(track, fadeTime);
    else
        skeletonAnimation->GetAnimations().Set(track, move, true);
}

} // namespace Game::SportClub::Soccer::Scripts
