#include "clubs/dance_draw/color_picker/AColorPicker.h"

#include "engine/input/Fingers.h"

namespace Location::DrawClub::ColorPicker {

COMPONENT(AColorPicker, Component)
COMPONENT(PickerArea, Component)

void AColorPicker::PostEventStartDrag() {
    hold.Begin();
    startDrag.Raise();
}

void AColorPicker::PostEventEndDrag() {
    hold.End();
    endDrag.Raise();
}

Ref<Engine::Collider> PickerArea::JustPressed() {
    const Ref<Object> touched = TouchChecker::touchedObject;
    if (!Engine::FirstFinger::IsPressed() || !touched || !touched->Get<PickerArea>()) return nullptr;
    return touched->Get<Engine::Collider>();
}

} // namespace Location::DrawClub::ColorPicker
