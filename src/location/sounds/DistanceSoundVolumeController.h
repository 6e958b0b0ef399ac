#pragma once

#include "framework/audio/AudioHandler.h"

namespace Location {

/// Lets the sounds that go on at its object get quieter the farther the camera is.
class DistanceSoundVolumeController : public Component {
public:
    float maxSound = 1;               ///< the volume from nearby
    bool checkCameraDistance = false; ///< on while it has sounds; switched off, they stay as loud as they are
    static inline bool isCovered = false; ///< something lies over the whole club: no place is heard

    /// Unless one of the same name is here.
    void AddSound(const KOZ::AudioHandler& sound);
    /// Any of the same name. It plays on.
    void RemoveSound(const KOZ::AudioHandler& sound);
    /// One of the same name is here.
    bool IsSoundPresent(const KOZ::AudioHandler& sound) const;

    /// Makes all as loud as the distance says; by itself in each frame.
    void CheckVolume();
    void ChangeVolume(float volume);

protected:
    void OnFrame() override { CheckVolume(); }

private:
    float minDist = 3, maxDist = 30; ///< nearer is nearby, farther is silent
    std::vector<KOZ::AudioHandler> playingSounds;
    FIELDS(minDist, maxDist, maxSound)
};

} // namespace Location
