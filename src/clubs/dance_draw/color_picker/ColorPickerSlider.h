#pragma once

#include "clubs/dance_draw/color_picker/AColorPicker.h"
#include "clubs/dance_draw/color_picker/Slider.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location::DrawClub::ColorPicker {

/// The pure hue at the knob of its child "Spectrum"; transparent until that is first moved.
class ColorPickerSlider : public AColorPicker {
public:
    ColorPickerSlider() { color = {0, 0, 0, 0}; }

    /// Of the bar's picture, in pixels.
    int Width() const { return int(spriteRenderer->sprite->PixelSize().x); }
    int Height() const { return int(spriteRenderer->sprite->PixelSize().y); }

protected:
    void OnCreated() override;
    void OnStarted() override { controlManager.emplace(); }
    void OnFrame() override { controlManager->Update(); }

private:
    std::optional<ControlManager> controlManager;
    Ref<Slider> spectrumSlider;
    Ref<Engine::SpriteRenderer> spriteRenderer;
    FIELDS(spriteRenderer)
};

} // namespace Location::DrawClub::ColorPicker
