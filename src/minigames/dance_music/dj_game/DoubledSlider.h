#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"

namespace RurerEdar::DJGame {

/// A level of the multiplier.
struct DoubledHit {
    std::string DoubledText;
    int Doubled = 0;

    FIELDS(Engine::As(DoubledText, "text"), Doubled)
};

/// Where the slider stands after a hit.
struct Mark {
    float Value = 0;
    Ref<Engine::Particles> particle;

    void PlayParticle() const;

    FIELDS(Value, particle)
};

/// The marks of one level, rising. Unless the last is exactly the slider's maximum, no level is ever left.
class MarkupSetting {
public:
    std::vector<Mark> Marks;

    /// Goes on to the next mark, or stays at the last.
    float GetValue();
    void ResetMarks() { currentMark = 0; }
    /// A level begins.
    void PlayParticle() const;

    FIELDS(Marks, completeParticle)

private:
    Ref<Engine::Particles> completeParticle;
    size_t currentMark = 0; ///< marks passed
};

/// The multiplier: each hit moves the slider a mark on, and a full slider is the next level.
class DoubledSlider : public Component {
public:
    Event<int> Score; ///< what a hit has earned, when the slider has come to its mark
    Event<> LevelUp;

    /// A hit.
    void MoveSlider();
    /// Back to the first level. A hit that is on its way still counts.
    void ResetHit();
    /// Begins the current level; beyond the last one all stays as it is.
    void SetDoubleHit();
    void CheckDouble();
    void AddScore() { Score.Raise(currentDoubled * score); }
    void ScoreCost(int points) { score = points; }

private:
    void OnCreated() override { ResetHit(); }

    Ref<Engine::Slider> slider;
    Ref<Engine::Label> doubledText;
    MarkupSetting markSetting;
    std::vector<DoubledHit> hits;
    FIELDS(slider, doubledText, markSetting, hits, LevelUp)

    size_t currentDoubleHit = 0;
    int currentDoubled = 0;
    int score = 1; ///< for a hit, before the multiplier
};

} // namespace RurerEdar::DJGame
