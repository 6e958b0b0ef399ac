#include "clubs/dance_draw/color_picker/PicturePickers.h"

#include "clubs/dance_draw/color_picker/HSBColor.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Fingers.h"
#include "location/core/TouchChecker.h"

namespace Location::DrawClub::ColorPicker {

COMPONENT(APicturePicker, AColorPicker)
COMPONENT(ColorPickerSimple, APicturePicker)
COMPONENT(ColorPickerCircle, APicturePicker)

constexpr uint8_t full = 255; // of a pixel's channel

void APicturePicker::OnCreated() {
    const auto picture = object->Find("ColorPicker");
    selector = object->Find("Selector")->transform;
    collider = picture->Get<Engine::Collider>();

    const auto texture = picture->Get<Engine::SpriteRenderer>()->sprite->CopyTexture();
    data = texture->Pixels();
    width = texture->Width();
    height = texture->Height();
    texture->Release();
}

void APicturePicker::OnFrame() {
    if (PickerArea::JustPressed() == collider) {
        Selected = true;
        PostEventStartDrag();
    }
    if (!Selected) return;
    MoveSelector(Clamped(TouchChecker::Pointer()));
    Pick();
    if (Engine::FirstFinger::IsHeld()) return;
    Selected = false;
    PostEventEndDrag();
}

Vec2 APicturePicker::Clamped(Vec2 point) const {
    const Vec2 corner = transform->Position(), size = transform->Scale();
    return {std::clamp(point.x, corner.x, corner.x + size.x),
            std::clamp(point.y, corner.y - size.y, corner.y)};
}

void APicturePicker::Pick() {
    const Vec2 at = selector->Position() - collider->transform->Position(), size = transform->Scale();
    int column = int(at.x * float(width) / size.x);
    int row = height - int(-at.y * float(height) / size.y);
    if (column == width) --column;
    if (row == height) --row;
    if (column < 0 || row < 0 || column >= width || row >= height) return;

    const auto pixel = data[size_t(column + row * width)];
    if (pixel.a != full || pixel == Engine::Texture::Pixel{0, 0, 0, full}) return;
    color = {float(pixel.r) / full, float(pixel.g) / full, float(pixel.b) / full, 1};
    OnPicked();
    OnSubmit.Raise();
}

void ColorPickerSimple::OnPicked() {
    HSBColor opposite(color);
    opposite.h += opposite.h <= 0.5f ? 0.5f : -0.5f;
    oppositeColor = opposite.ToColor();
}

void ColorPickerCircle::MoveSelector(Vec2 point) {
    selector->SetLocalPosition(offset + (point - Vec2(center->Position())).Normalized() * radius);
}

} // namespace Location::DrawClub::ColorPicker
