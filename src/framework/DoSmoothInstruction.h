#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Moves a value to its target at a constant speed, as steps that a component runs. The first change comes at
/// once.
///
///     Start(DoSmoothInstruction(1, 0, 0.5f, {this, &Lamp::SetLight}).OnComplete({this, &Lamp::Off}));
class DoSmoothInstruction : public Engine::Sequence {
public:
    /// `seconds` of 0 or less: it is there with the first step.
    DoSmoothInstruction(float current, float target, float seconds, Callback<float> change);
    DoSmoothInstruction(Vec3 current, Vec3 target, float seconds, Callback<Vec3> change);

    /// It goes on while the game is paused.
    DoSmoothInstruction& SetUnscaleTime(bool unscaled);
    /// So many times in all, or for ever; `likeYoyo`: there and back, each way counts as one.
    DoSmoothInstruction& SetLoop(int times = -1, bool likeYoyo = false);
    DoSmoothInstruction& OnComplete(Callback<> call);
    /// From the target to where it would have started.
    DoSmoothInstruction& From();

    operator Steps() const { return std::make_shared<DoSmoothInstruction>(*this); }

    bool Advance() override;

private:
    DoSmoothInstruction(Vec3 current, Vec3 target, float seconds);
    void Move();

    Vec3 startValue, current, target; ///< a single number stands in x
    float speed = 0;                  ///< in units per second
    bool unscaledTime = false, likeYoyo = false;
    int moreLoops = 0; ///< negative: for ever
    Callback<float> changeFloat;
    Callback<Vec3> changeVector;
    std::vector<Callback<>> complete;
};

} // namespace KOZ
