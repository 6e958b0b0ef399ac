#include "clubs/dance_draw/color_picker/AColorPicker.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/physics/Physics.h"
#include "location/core/TouchChecker.h"

namespace Location::DrawClub::ColorPicker {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(AColorPicker, Component)

void AColorPicker::PostEventStartDrag() {
    hold.Begin();
    startDrag.Raise();
}

void AColorPicker::PostEventEndDrag() {
    hold.End();
    endDrag.Raise();
}

std::vector<Ref<Engine::Collider>> CollidersUnderPress() {
    if (!FirstFinger::IsPressed() || TouchChecker::touchedObject) return {};
    if (Engine::PointerDispatcher::IsOverUi(FirstFinger::Position())) return {};
    return Engine::Physics::At(TouchChecker::Pointer());
}

} // namespace Location::DrawClub::ColorPicker
