#include "location/life/sounds/LoopSound.h"

#include "location/life/sounds/DistanceSoundVolumeController.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location {

static KOZ::AudioHandler StartLoop(const LoopSound::Kind& kind, int index, float volume) {
    if (const auto* thing = std::get_if<ActivityType>(&kind))
        return LocationSounds::PlayActivitySound(*thing, index, true, true, volume);
    if (const auto* place = std::get_if<TakerType>(&kind))
        return LocationSounds::PlayTakerSound(*place, index, true, true, volume);
    if (const auto* name = std::get_if<std::string>(&kind))
        return LocationSounds::PlaySound(*name, true, true, volume);
    return LocationSounds::PlayActionSound(std::get<ActionsTypes>(kind), index, true, true, volume);
}

void LoopSound::Play(Kind kind, Ref<DistanceSoundVolumeController> where, int index, float volume) {
    Stop();
    if (where) PlayAlways(kind, where, index, volume);
}

void LoopSound::PlayAlways(Kind kind, Ref<DistanceSoundVolumeController> where, int index, float volume) {
    Stop();
    heardAt = where;
    sound = StartLoop(kind, index, volume);
    if (heardAt) heardAt->AddSound(sound);
}

void LoopSound::Stop() {
    if (!sound) return;
    if (heardAt) heardAt->RemoveSound(sound);
    LocationSounds::StopSound(std::exchange(sound, {}));
}

} // namespace Location
