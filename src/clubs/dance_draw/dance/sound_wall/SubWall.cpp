#include "clubs/dance_draw/dance/sound_wall/SubWall.h"

namespace Location::RurerEdar {

COMPONENT(SubWallController, SpeakersSound)
COMPONENT(SubWallActivity, SwitchActivity, OnAnimators)

void SubWallActivity::OnAction() {
    OnAnimators(true);
    audioMixerController->StartPlay();
    playableSound->OnClick();
}

void SubWallActivity::OnBreakAction() {
    OnAnimators(false);
    audioMixerController->StopPlay();
    subWallController->SetPlayed(false, true);
}

void SubWallActivity::OnAnimators(bool on) {
    for (const auto& animator : animatorsList) animator->SetEnabled(on);
}

} // namespace Location::RurerEdar
