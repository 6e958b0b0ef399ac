#include "minigames/drawing_art/numbers_painting/tutorial/PaintingHints.h"

#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

namespace Game::DrawClub::NumbersPainting {

using Move = ::Game::Tutorial::IdleHint::Move;

COMPONENT(PaintingHints, Component)

constexpr int patientMisses = 2;

void PaintingHints::Initialize(Ref<Game> game, Ref<Puzzle> puzzle, Ref<ColorButtonsHandler> colors,
                               Ref<Transform> wholePicture) {
    this->puzzle = puzzle;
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

bool PaintingHints::IsHelpDue() { return wish.Take() && ++misses >= patientMisses; }

void PaintingHints::Miss(int number) {
    if (!IsHelpDue()) return;
    wanted = number;
    chooseColor->Insist(true);
}

void PaintingHints::MissOwn() {
    const auto region = puzzle->GetLabelInReach();
    if (!region || !TutorialInfo::IsCompleted()) return; // until then the lesson answers
    hop.Play(region);
    KOZ::AudioController::PlaySound(AudioMaterials::OTHER_COLOR_NUMBER);
    if (IsHelpDue()) paintRegion->Insist(true);
}

void PaintingHints::Forget() {
    misses = 0;
    wanted = noNumber;
    chooseColor->Insist(false);
    paintRegion->Insist(false);
}

} // namespace Game::DrawClub::NumbersPainting
