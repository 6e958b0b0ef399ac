#include "engine/objects/Class.h"

namespace Location::DrawClub::ColorPicker {
COMPONENT_LIST(RegisterPickers, AColorPicker, PickerArea, APicturePicker, ColorPickerSimple,
               ColorPickerCircle, BaseControl, Slider, ColorPickerSlider, ColorSwatch, Example, StretchColors)
}

void RegisterClubsDanceDrawColorPicker() { Location::DrawClub::ColorPicker::RegisterPickers(); }
