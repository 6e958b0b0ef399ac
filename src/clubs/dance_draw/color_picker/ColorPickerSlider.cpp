#include "clubs/dance_draw/color_picker/ColorPickerSlider.h"

#include "clubs/dance_draw/color_picker/HSBColor.h"

namespace Location::DrawClub::ColorPicker {

COMPONENT(ColorPickerSlider, AColorPicker)

/// This early, so that the slider's other listeners find the new colour.
void ColorPickerSlider::OnCreated() {
    spectrumSlider = object->Find("Spectrum")->Get<Slider>();
    spectrumSlider->OnSubmit.Add(this, [this] { color = HSBColor(spectrumSlider->Value, 1, 1).ToColor(); });
}

} // namespace Location::DrawClub::ColorPicker
