#include "location/life/things/switches/Switches.h"

namespace Location {

COMPONENT(SwitchActivity, StationaryActivity, OnAction, OnBreakAction)
COMPONENT(TapableActivity, SwitchActivity)
COMPONENT(LampSpriteChanger, Component, On, Off)
COMPONENT(LigthClick, Component, Activate)
COMPONENT(ShadowHider, Component, Show)
COMPONENT(UICameraFollow, Component)

void SwitchActivity::Action(ActivityTaker* place) {
    StationaryActivity::Action(place);
    OnAction();
}

void SwitchActivity::BreakAction(ActivityTaker* place) {
    StationaryActivity::BreakAction(place);
    OnBreakAction();
}

void TapableActivity::OnAction() {
    if (!std::exchange(isOn, true)) OnState.Raise();
}

void TapableActivity::OnBreakAction() {
    if (std::exchange(isOn, false)) OffState.Raise();
}

void LigthClick::Activate(bool activate) {
    IsOn = activate;
    Get<Engine::SpriteRenderer>()->SetEnabled(activate);
}

void UICameraFollow::OnFrame() {
    if (objFollow) transform->SetPosition(objFollow->Position());
}

} // namespace Location
