#pragma once

#include "engine/tween/ScaleShake.h"
#include "foundation/widgets/OneWish.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/numbers_painting/Game.h"
#include "minigames/drawing_art/numbers_painting/ui/ColorButtonsHandler.h"

namespace Game::DrawClub::NumbersPainting {

/// For a child who does nothing: a hand taps a colour, or a white region of the chosen one, or the way back
/// to the whole picture when she sees none of them. Who tries in vain a second time gets it at once.
class PaintingHints : public Component {
public:
    void Initialize(Ref<Game> game, Ref<Puzzle> puzzle, Ref<ColorButtonsHandler> colors,
                    Ref<Transform> wholePicture);
    /// What she has just tried needs this number to be chosen.
    void Miss(int number);
    /// She has tried what can't be used now: a region of hers hops, without a sound. False when none is in
    /// view, or the lesson answers.
    bool PointOutOwn();
    /// She has tried another colour on the lesson's picture, where she can't choose: the same, with a sound.
    void MissOwn();

private:
    bool IsHelpDue();
    /// The hand answers what she has tried last: it shows that number, or without one where hers goes.
    void Help(int number);
    void Forget();

    int misses = 0; ///< since something last went well
    ::Game::Scripts::Components::OneWish wish;
    int wanted = noNumber; ///< once she needs help
    Ref<const Puzzle> puzzle;
    Engine::ScaleShake hop{{0.4f, 0.4f, 0}, 0.6f, 5};

    Ref<::Game::Tutorial::IdleHint> chooseColor, paintRegion, stepBack;
    FIELDS(chooseColor, paintRegion, stepBack)
};

} // namespace Game::DrawClub::NumbersPainting
