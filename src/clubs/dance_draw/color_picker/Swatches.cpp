#include "clubs/dance_draw/color_picker/Swatches.h"

namespace Location::DrawClub::ColorPicker {

COMPONENT(ColorSwatch, Component)
COMPONENT(Example, Component)
COMPONENT(StretchColors, Component, ResetColors)

void StretchColors::OnShown() {
    slider->OnSubmit.Add(&links, [this] { StretchTo(colorPickerSlider->GetColor()); });
    colorPickerSimple->OnSubmit.Add(&links, [this] { StretchTo(colorPickerSimple->GetColor()); });
    colorPickerCirle->OnSubmit.Add(&links, [this] { StretchTo(colorPickerCirle->GetColor()); });
}

void StretchColors::StretchTo(Color picked) {
    startColor = {1, 1, 1, 1};
    endColor = picked;
    ResetColors();
}

void StretchColors::ResetColors() {
    const float steps = std::max(float(sprites.size()) - 1, 1.f);
    for (size_t i = 0; i < sprites.size(); ++i)
        sprites[i]->color = Engine::Mix(startColor, endColor, float(i) / steps);
}

} // namespace Location::DrawClub::ColorPicker
