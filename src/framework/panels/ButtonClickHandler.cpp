/*
 * Fetches the button or switch on the object at creation and routes its event to the virtual
 * method that an heir implements.
 */
#include "framework/panels/ButtonClickHandler.h"

#include "engine/draw/Animator.h"
#include "framework/screen/RectTransformUtils.h"

namespace KOZ {

COMPONENT(ControlHandler, Component)
COMPONENT(ButtonClickHandler, ControlHandler)
COMPONENT(ToggleButton, ControlHandler, SetToggle)

void ControlHandler::OnCreated() {
    if (Ref<Engine::Animator> animator = Get<Engine::Animator>()) animator->onRealTime = true;
    // The animator is optional, but centring dereferences the rectangle, so an object without one
    // needs `center_pivot` off.
    if (center_pivot) RectTransformUtils::CenterPivot(*Get<Engine::Rectangle>());
}

void ButtonClickHandler::OnCreated() {
    ControlHandler::OnCreated();
    button = Get<Engine::Button>();
    button->onClick.Add(this, &ButtonClickHandler::OnButtonClick);
}

void ToggleButton::OnCreated() {
    ControlHandler::OnCreated();
    toggle = Get<Engine::Toggle>();
    toggle->onChanged.Add(this, &ToggleButton::OnValueChanged);
}

} // namespace KOZ
