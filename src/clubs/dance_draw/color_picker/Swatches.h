#pragma once

#include "clubs/dance_draw/color_picker/ColorPickerSlider.h"
#include "clubs/dance_draw/color_picker/PicturePickers.h"

namespace Location::DrawClub::ColorPicker {

/// A picture that shows a colour.
class ColorSwatch : public Component {
public:
    Color GetColor() const { return sprite->color; }
    void SetColor(Color color) { sprite->color = color; }

protected:
    void OnCreated() override { sprite = Get<Engine::SpriteRenderer>(); }

private:
    Ref<Engine::SpriteRenderer> sprite;
};

/// The swatch of its child "Selected" always shows the colour of a picker.
class Example : public Component {
protected:
    void OnStarted() override { selected = object->Find("Selected")->Get<ColorSwatch>(); }
    void OnFrame() override { selected->SetColor(colorPicker->GetColor()); }

private:
    Ref<AColorPicker> colorPicker;
    Ref<ColorSwatch> selected;
    FIELDS(colorPicker)
};

/// A row of swatches from white to the colour that was picked last, on whichever picker.
class StretchColors : public Component {
public:
    /// A single swatch shows `startColor`.
    void ResetColors();

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override { ResetColors(); }

private:
    void StretchTo(Color picked);

    Ref<Slider> slider; ///< that of `colorPickerSlider`
    Ref<ColorPickerSimple> colorPickerSimple;
    Ref<ColorPickerSlider> colorPickerSlider;
    Ref<ColorPickerCircle> colorPickerCirle;
    Color startColor, endColor;
    std::vector<Ref<Engine::SpriteRenderer>> sprites;
    Connections links;
    FIELDS(slider, colorPickerSimple, colorPickerSlider, colorPickerCirle, startColor, endColor, sprites)
};

} // namespace Location::DrawClub::ColorPicker
