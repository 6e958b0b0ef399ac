#include "minigames/drawing_art/numbers_painting/tutorial/PaintingHints.h"

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

using Move = ::Game::Tutorial::IdleHint::Move;

COMPONENT(PaintingHints, Component)

constexpr int patientMisses = 2;
constexpr double oneWish = 0.4; // s; a child taps everything twice

void PaintingHints::Initialize(Ref<Game> game, Ref<Puzzle> puzzle, Ref<ColorButtonsHandler> colors,
                               Ref<Transform> wholePicture) {
    chooseColor->Choose = [=, this] {
        if (wanted != noNumber) return Move{colors->BringIntoView(wanted)};
        const bool isDue = game->ID() == noNumber && puzzle->GetLabelInReach();
        return isDue ? Move{colors->BringIntoView(colors->FirstNumber())} : Move{};
    };
    paintRegion->Choose = [=] { return game->ID() != noNumber ? Move{puzzle->GetLabelInReach()} : Move{}; };
    stepBack->Choose = [=] { return puzzle->GetLabelInReach() ? Move{} : Move{wholePicture}; };
    game->OnNumberChanged.Add(this, [this](int) { Forget(); });
    game->OnPartColored.Add(this, [this](int) { Forget(); });
}

void PaintingHints::Miss(int number) {
    if (misses > 0 && Time::Now() - lastMiss < oneWish) return;
    lastMiss = Time::Now();
    if (++misses < patientMisses) return;
    wanted = number;
    chooseColor->Insist(true);
}

void PaintingHints::Forget() {
    misses = 0;
    wanted = noNumber;
    chooseColor->Insist(false);
}

} // namespace Game::DrawClub::NumbersPainting
