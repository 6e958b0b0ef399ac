#pragma once

#include "clubs/dance_draw/color_picker/AColorPicker.h"
#include "engine/draw/Texture.h"

namespace Location::DrawClub::ColorPicker {

/// Picks the pixel under its child "Selector" from the picture of its child "ColorPicker", which has the
/// collider too. Its position is its top left corner, its scale its size. White at first.
class APicturePicker : public AColorPicker {
public:
    Event<> OnSubmit;      ///< a colour was picked
    bool Selected = false; ///< a finger has it

    /// Of the picture, in pixels.
    int Width() const { return width; }
    int Height() const { return height; }

protected:
    void OnCreated() override;
    void OnFrame() override;
    /// The finger is there, or beyond the rim there.
    virtual void MoveSelector(Vec2 point) = 0;
    /// Before `OnSubmit`.
    virtual void OnPicked() {}

    Ref<Transform> selector;

private:
    Vec2 Clamped(Vec2 point) const;
    void Pick();

    Ref<Engine::Collider> collider;
    std::vector<Engine::Texture::Pixel> data; ///< row by row from the bottom
    int width = 0, height = 0;
};

/// A palette: the selector goes wherever the finger does.
class ColorPickerSimple : public APicturePicker {
public:
    /// Half way round the circle of hues.
    Color OppositeColor() const { return oppositeColor; }

protected:
    void MoveSelector(Vec2 point) override { selector->SetPosition(point); }
    void OnPicked() override;

private:
    Color oppositeColor{0, 0, 0, 0};
};

/// A ring: the selector runs along it.
class ColorPickerCircle : public APicturePicker {
protected:
    void MoveSelector(Vec2 point) override;

private:
    Ref<Transform> center;
    float radius = 0.4f;      ///< local units
    Vec2 offset{0.5f, -0.5f}; ///< the ring's centre, local
    FIELDS(center, radius, offset)
};

} // namespace Location::DrawClub::ColorPicker
