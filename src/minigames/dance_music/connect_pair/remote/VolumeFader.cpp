/*
 * Keeps the knob's place and the fader's value in step, whether the value is set by code or by a
 * finger.
 */
#include "minigames/dance_music/connect_pair/remote/VolumeFader.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(VolumeSwitch, Component)
COMPONENT(VolumeFader, Component)

void VolumeFader::SetValue(float to) {
    value = to;
    volumeSwitch->transform->SetPosition(Engine::Mix(minValue->Position(), maxValue->Position(), to));
    OnChanged.Raise(to);
}

void VolumeFader::FollowFinger(Vec3 screen) {
    const float height = positionConversion->Convert(screen).y;
    // With the ends at heights -2 and 2, a finger at 1 gives 0.75.
    SetValue(Engine::InverseLerp(minValue->Position().y, maxValue->Position().y, height));
}

} // namespace Game::RurerEdar::ConnectPair
