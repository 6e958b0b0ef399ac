#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Rectangle.h"

namespace ColorMix {

/// The panel that shows the result: a bar fills, a diamond rides along it, and two numbers count up.
class CompleteIndicatorController : public Component {
public:
    static inline Event<> finish; ///< the bar has filled
    Event<> OnMatched;            ///< and it is the same colour

    /// It comes down from where the scene has put it, or goes back there.
    void Show(bool show);
    void FillIndicator(int percent);
    void FillCrystal(int percent, int totalCrystallsCount);

    /// Says how near it was; nothing for 0.
    static void Sound(int percent);
    static float GetValue(int percent, int maxPosition, int minPosition);
    void ChangeText(float value) { text->text = Text(int(value), "%"); }
    void ChangeTextCrystal(float value) { textCrystals->text = Text(int(value)); }

    void OnCreated() override;

private:
    Ref<Engine::Rectangle> rectTransform;
    float startPos = 0;

    Ref<Engine::Rectangle> filled, crystal;
    Ref<Engine::Label> text, textCrystals;
    float fillDuration = 0;                        ///< s
    int maxPos = 470, minPos = 44;                 ///< the bar's width
    int maxPosCrystal = 218, minPosCrystal = -200; ///< the diamond's x
    FIELDS(OnMatched, filled, crystal, text, textCrystals, fillDuration, maxPos, minPos, maxPosCrystal,
           minPosCrystal)
};

} // namespace ColorMix
