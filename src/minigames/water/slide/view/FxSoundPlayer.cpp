#include "minigames/water/slide/view/FxSoundPlayer.h"

#include "framework/audio/AudioController.h"

namespace Game::WaterSlide {

COMPONENT(FxSoundPlayer, Component)

void FxSoundPlayer::PlaySound(std::string_view soundName, Vec3 positionCaller) const {
    KOZ::AudioController::PlaySound(soundName).Volume(VolumeAt(positionCaller));
}

float FxSoundPlayer::VolumeAt(Vec2 position) const {
    return Engine::InverseLerp(maxDistance, minDistance, Distance(Vec2(transform->Position()), position));
}

} // namespace Game::WaterSlide
