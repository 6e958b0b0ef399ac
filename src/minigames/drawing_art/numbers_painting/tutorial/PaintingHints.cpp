#include "minigames/drawing_art/numbers_painting/tutorial/PaintingHints.h"

#include "engine/draw/Camera.h"
#include "engine/ui/HitTest.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

using Move = ::Game::Tutorial::IdleHint::Move;

COMPONENT(PaintingHints, Component)

constexpr int patientMisses = 2;
constexpr double oneWish = 0.4; // s; a child taps everything twice

static bool IsInReach(const Ref<Transform>& label) {
    const auto camera = Engine::Camera::Main();
    const Vec2 screen = camera->WorldToScreen(label->Position());
    return camera->Covers(screen) && !Engine::HitTest(screen);
}

/// None while no region of the chosen number can be tapped.
static Ref<Transform> LabelInReach(const Puzzle& puzzle) {
    const auto labels = puzzle.GetCurrentNumberLabels();
    const auto found = std::ranges::find_if(labels, IsInReach);
    return found == labels.end() ? nullptr : *found;
}

void PaintingHints::Initialize(Ref<Game> game, Ref<Puzzle> puzzle, Ref<ColorButtonsHandler> colors,
                               Ref<Transform> wholePicture) {
    chooseColor->Choose = [=, this] {
        if (wanted != noNumber) return Move{colors->BringIntoView(wanted)};
        return game->ID() == noNumber ? Move{colors->BringIntoView(colors->FirstNumber())} : Move{};
    };
    paintRegion->Choose = [=] { return Move{LabelInReach(*puzzle)}; };
    stepBack->Choose = [=] {
        return puzzle->GetCurrentNumberLabel() && !LabelInReach(*puzzle) ? Move{wholePicture} : Move{};
    };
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
