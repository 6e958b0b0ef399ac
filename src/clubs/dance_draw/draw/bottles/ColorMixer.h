#pragma once

#include "clubs/dance_draw/color_picker/AverageColor.h"
#include "clubs/dance_draw/draw/bottles/ABottleFiller.h"
#include "location/core/StationaryActivity.h"

namespace Location::DrawClub {

/// The machine that pours the mix of its two boxes into a bottle. All is white at first.
class ColorMixerMachineController : public ABottleFiller {
public:
    void SetLeftBoxColor(Color color) { leftColorBoxSpriteRenderer->color = leftBoxColor = color; }
    void SetRightBoxColor(Color color) { rightColorBoxSpriteRenderer->color = rightBoxColor = color; }

    void MixColors() {
        lineSpriteRenderer->color = mixedColor = ColorPicker::GetAverageColor(leftBoxColor, rightBoxColor);
    }
    Color GetMixedColor() const { return mixedColor; }

    /// Mixes, starts the machine and fills the bottle. Only when it `CanFill`.
    void Pour();
    void MachineOn(bool on);
    void LightOn(bool on) { light->SetActive(on); }
    void HintOn(bool on) { hint->SetActive(on); }

protected:
    void OnBottleChanged() override;

private:
    Ref<Engine::SpriteRenderer> leftColorBoxSpriteRenderer, rightColorBoxSpriteRenderer;
    Ref<Object> light; ///< a bottle stands in the slot
    Ref<Object> hint;  ///< shows the slot while an empty bottle is carried
    Color leftBoxColor, rightBoxColor, mixedColor;
    FIELDS(leftColorBoxSpriteRenderer, rightColorBoxSpriteRenderer, light, hint)
};

/// Its button, which is on only while the paint runs.
class ColorMixerMachineActivity : public StationaryActivity {
public:
    bool IsCanUsed() const override { return controller->IsHasBottle(); }
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    Steps StopSoon();
    void SwitchOff();

    Ref<ColorMixerMachineController> controller;
    Running delayStopRoutine;
    Connections links;
    FIELDS(controller)
};

enum class ColorMixerBoxType { LEFT, RIGHT };

/// One of its boxes: it takes the colour of the bottle that is dropped on it.
class ColorBoxMixMachineTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;

private:
    ColorMixerBoxType colorMixerBoxType = ColorMixerBoxType::LEFT;
    Ref<ColorMixerMachineController> colorMixerMachineController;
    FIELDS(colorMixerBoxType, colorMixerMachineController)
};

} // namespace Location::DrawClub
