#pragma once

#include "location/sounds/LocationSounds.h"

namespace Location {

class DistanceSoundVolumeController;

/// A sound that goes on at a thing, a place or a doll, quieter the farther the camera is. It ends with its
/// owner, and `Stop` ends this very one, however many of its name play elsewhere.
///
///     pedalling.Play(TakerType::BLUE_BIKE, distanceSoundVolumeController);   // `LoopSound pedalling;`
class LoopSound {
public:
    using Kind = LocationSounds::Kind;

    LoopSound() = default;
    LoopSound(const LoopSound&) = delete;
    LoopSound& operator=(const LoopSound&) = delete;
    ~LoopSound() { Stop(); }

    /// In place of the one before. `index`: its place in the kind's row. Without `where` it stays silent.
    void Play(Kind kind, Ref<DistanceSoundVolumeController> where, int index = 0, float volume = 1);
    /// The same, but without `where` it is equally loud everywhere.
    void PlayAlways(Kind kind, Ref<DistanceSoundVolumeController> where, int index = 0, float volume = 1);
    void Stop();
    bool IsPlaying() const { return bool(sound); }

private:
    KOZ::AudioHandler sound;
    Ref<DistanceSoundVolumeController> heardAt;
};

} // namespace Location
