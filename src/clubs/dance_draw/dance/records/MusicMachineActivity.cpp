#include "clubs/dance_draw/dance/records/MusicMachineActivity.h"

#include "engine/draw/Animator.h"

namespace Location::RurerEdar {

COMPONENT(MusicMachineActivity, SpeakerActivity)

void MusicMachineActivity::OnAction() {
    anim->Trigger("Play");
    SpeakerActivity::OnAction();
}

void MusicMachineActivity::OnBreakAction() {
    anim->Trigger("Stop");
    SpeakerActivity::OnBreakAction();
}

} // namespace Location::RurerEdar
