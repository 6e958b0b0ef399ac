#include "framework/panels/ButtonClickHandler.h"

#include "engine/draw/Animator.h"

namespace KOZ {

COMPONENT(ControlHandler, Component)
COMPONENT(ButtonClickHandler, ControlHandler)
COMPONENT(ToggleButton, ControlHandler, SetToggle)

/// It then grows about its middle, and stays where it is.
static void CenterPivot(Engine::Rectangle& rectangle) {
    constexpr Vec2 middle{0.5f, 0.5f};
    const Vec2 shift = (middle - rectangle.Pivot()) * rectangle.Size() * Vec2(rectangle.transform->Scale());
    const Vec2 place = rectangle.AnchoredPosition();
    rectangle.SetPivot(middle);
    rectangle.SetAnchoredPosition(place + shift);
}

void ControlHandler::OnCreated() {
    if (Ref<Engine::Animator> animator = Get<Engine::Animator>()) animator->onRealTime = true;
    if (center_pivot) CenterPivot(*Get<Engine::Rectangle>());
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
