#include "metagame/minigame_frame/match_start/VisualAppearance.h"

namespace Game::MiniGames {

COMPONENT(VisualAppearance, Component, SetBackground)

void VisualAppearance::OnStarted() {
    ChangePlayerPartColor(playerPartColor);
    ChangeOpponentPartColor(opponentPartColor);
    SetBackground();
}

void VisualAppearance::ChangePlayerPartColor(Color color) {
    for (const auto& image : playerShineImages) image->color = color;
}

void VisualAppearance::ChangeOpponentPartColor(Color color) {
    for (const auto& image : opponentShineImages) image->color = color;
}

} // namespace Game::MiniGames
