/*
 * Gives three idle hints the rules by which they choose a target, and makes them insist once the
 * child keeps missing. Misses from `Miss`, `PointOutOwn` and `MissOwn` share one count, which
 * `Forget` clears when the number changes or a region is coloured. `Initialize` has to come first,
 * since it stores the puzzle that is asked for regions.
 */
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
        // A number she needs goes before the general rule, even while another one is chosen.
        if (wanted != noNumber) return Move{colors->BringIntoView(wanted)};
        const bool isDue = game->ID() == noNumber && puzzle->GetLabelInReach();
        return isDue ? Move{colors->BringIntoView(colors->FirstNumber())} : Move{};
    };
    paintRegion->Choose = [=] { return game->ID() != noNumber ? Move{puzzle->GetLabelInReach()} : Move{}; };
    // The opposite condition to `paintRegion`, so the two never have a target at the same time.
    stepBack->Choose = [=] { return puzzle->GetLabelInReach() ? Move{} : Move{wholePicture}; };
    game->OnNumberChanged.Add(this, [this](int) { Forget(); });
    game->OnPartColored.Add(this, [this](int) {
        Forget();
        for (const auto& hint : {chooseColor, paintRegion}) hint->Restart();
    });
}

// A miss counts only if `Take` grants it: the first makes 1 and is not enough, the second makes 2
// and is.
bool PaintingHints::IsHelpDue() { return wish.Take() && ++misses >= patientMisses; }

void PaintingHints::Help(int number) {
    wanted = number;
    chooseColor->Insist(number != noNumber);
    for (const auto& hint : {paintRegion, stepBack}) hint->Insist(number == noNumber);
}

void PaintingHints::Miss(int number) {
    if (IsHelpDue()) Help(number);
}

bool PaintingHints::PointOutOwn() {
    // During the lesson nothing hops or counts here, as its steps remind her themselves.
    if (!TutorialInfo::IsCompleted()) return false;
    const auto region = puzzle->GetLabelInReach();
    if (region) hop.Play(region);
    // Counts even with no region in view, so that `stepBack` can come to insist.
    if (IsHelpDue()) Help(noNumber);
    return bool(region);
}

void PaintingHints::MissOwn() {
    if (PointOutOwn()) KOZ::AudioController::PlaySound(AudioMaterials::OTHER_COLOR_NUMBER);
}

void PaintingHints::Forget() {
    misses = 0;
    wanted = noNumber;
    for (const auto& hint : {chooseColor, paintRegion, stepBack}) hint->Insist(false);
}

} // namespace Game::DrawClub::NumbersPainting
