#include "clubs/dance_draw/color_picker/Slider.h"

#include "clubs/dance_draw/color_picker/AColorPicker.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "location/core/TouchChecker.h"

namespace Location::DrawClub::ColorPicker {

COMPONENT(BaseControl, Component)
COMPONENT(Slider, BaseControl)

constexpr std::string_view sliderTag = "Slider";

void BaseControl::Select(Vec2 pressPosition) {
    Pressed = true;
    PressPosition = pressPosition;
}

void BaseControl::Reset() {
    Pressed = false;
    PressPosition = {};
}

// ---- the slider ----

void Slider::OnCreated() {
    background = object->Find("Background");
    knob = object->Find("Knob");
    Refresh();
}

void Slider::Refresh() {
    const auto bar = background->Get<Engine::SpriteRenderer>();
    const Engine::Rect bounds = bar->Bounds();
    MaxExtent = bounds.width / 2;
    Min = bounds.Min().x;
    Max = bounds.Max().x;
    Size = bar->sprite->PixelSize().x;
    Offset = transform->Position();
    SetKnobPosition(0);
}

void Slider::SetKnobPosition(float position) {
    position = std::clamp(position, -MaxExtent, MaxExtent);
    knob->transform->SetPosition({Offset.x + position, transform->Position().y});
    NormalizedValue = Engine::InverseLerp(-MaxExtent, MaxExtent, position);
    Value = NormalizedValue * (MaxValue - MinValue);
}

void Slider::OnFrame() {
    if (Pressed) SetKnobPosition(TouchChecker::Pointer().x - Offset.x);
    if (Pressed || previousPressed) Submit();
    previousPressed = Pressed;
}

// ---- who has the finger ----

static Ref<BaseControl> ControlAmong(const std::vector<Ref<Engine::Collider>>& hits) {
    for (const auto& hit : hits)
        if (auto control = ControlManager::CheckCollider(*hit)) return control;
    return nullptr;
}

void ControlManager::GetControls() {
    Controls.clear();
    for (const auto& tagged : Engine::World::FindAllWithTag(sliderTag))
        if (const auto slider = tagged->Get<Slider>()) Controls.push_back(slider);
}

Ref<BaseControl> ControlManager::CheckCollider(const Engine::Collider& collider) {
    return collider.object->tag == sliderTag ? collider.Get<BaseControl>() : nullptr;
}

void ControlManager::Update() {
    const auto pressed = PickerArea::JustPressed();
    if (const auto control = pressed ? CheckCollider(*pressed) : nullptr) {
        hold.Begin();
        startDrag.Raise();
        SelectedControl = control;
        control->Select(TouchChecker::Pointer());
    }
    if (Engine::FirstFinger::IsReleased()) Release();
}

void ControlManager::Release() {
    const auto below = ControlAmong(Engine::Physics::At(TouchChecker::Pointer()));
    hold.End();
    if (below || SelectedControl) endDrag.Raise();
    if (below) below->Submit();
    if (const auto control = std::exchange(SelectedControl, nullptr)) control->Reset();
}

} // namespace Location::DrawClub::ColorPicker
