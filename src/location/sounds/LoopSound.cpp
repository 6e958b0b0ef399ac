#include "location/sounds/LoopSound.h"

#include "location/sounds/DistanceSoundVolumeController.h"

namespace Location {

void LoopSound::Play(Kind kind, Ref<DistanceSoundVolumeController> where, int index, float volume) {
    Stop();
    if (where) PlayAlways(kind, where, index, volume);
}

void LoopSound::PlayAlways(Kind kind, Ref<DistanceSoundVolumeController> where, int index, float volume) {
    Stop();
    heardAt = where;
    sound = LocationSounds::Play(kind, index, /*loop*/ true, /*allowDuplicate*/ true, volume);
    if (heardAt) heardAt->AddSound(sound);
}

void LoopSound::Stop() {
    if (!sound) return;
    if (heardAt) heardAt->RemoveSound(sound);
    LocationSounds::StopSound(std::exchange(sound, {}));
}

} // namespace Location
