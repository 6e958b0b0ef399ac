#include "metagame/tutorials/ActionByTime.h"

#include "engine/tween/Timeline.h"

namespace Game::Tutorial {

COMPONENT(ActionByTime, Component, Init, Clear)

void ActionByTime::OnStarted() {
    if (initInStart) Init();
}

void ActionByTime::Init() {
    tween = Engine::Timeline(this).Gap(timeToStart).RealTime().Then(this, [this] { action.Raise(); });
}

} // namespace Game::Tutorial
