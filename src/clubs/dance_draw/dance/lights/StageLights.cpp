#include "clubs/dance_draw/dance/lights/StageLights.h"

namespace Location::RurerEdar {

COMPONENT(LightBallController, Component, Play, Stop)
COMPONENT(DanceBattleSpeakersSoundActivity, SpeakerActivity)

void DanceBattleSpeakersSoundActivity::OnAction() {
    for (const auto& light : lightAnimations) light->StartPlay();
    SpeakerActivity::OnAction();
}

void DanceBattleSpeakersSoundActivity::OnBreakAction() {
    for (const auto& light : lightAnimations) light->StopPlay();
    SpeakerActivity::OnBreakAction();
}

} // namespace Location::RurerEdar
