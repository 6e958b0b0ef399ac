#pragma once

#include "clubs/dance_draw/draw/bottles/EmptyBottle.h"

namespace Location::DrawClub {

/// A spout with room for one bottle below it.
class ABottleFiller : public Component {
public:
    static constexpr float pourTime = 0.2f; ///< s for which the paint runs

    Ref<EmptyBottleController> TargetBottleController() const { return targetBottleController; }
    bool IsHasBottle() const { return bool(targetBottleController); }
    /// A bottle stands there, and is not full.
    bool CanFill() const { return IsHasBottle() && !targetBottleController->IsFull(); }

    /// What its place has got, and lost; all but empty bottles are ignored.
    void OnItemCame(const Activity& item);
    void OnItemLeft(const Activity* item);

    FIELDS(distanceSoundVolumeController, line, lineSpriteRenderer)

protected:
    /// A bottle came, or left.
    virtual void OnBottleChanged() = 0;
    /// The stream and the bottle take this colour, and the bottle is full.
    void Fill(Color color);
    /// The stream, and the sound that goes with it.
    void ShowStream(bool on, LoopSound::Kind sound);

    Ref<Engine::SpriteRenderer> lineSpriteRenderer;

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: the paint runs silently
    Ref<Object> line;                                                 ///< the stream
    Ref<EmptyBottleController> targetBottleController;
    LoopSound pouring;
};

/// The place below a spout: of the colour tap, and of the mixer.
class BottleFillerTaker : public ActivityTaker {
public:
    void Action(Activity& target) override { controller->OnItemCame(target); }
    void BreakAction(Activity* target) override;

private:
    Ref<ABottleFiller> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
