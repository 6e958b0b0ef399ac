#pragma once

#include "clubs/dance_draw/dance/band/MultitrackItem.h"
#include "engine/draw/Particles.h"
#include "engine/sound/SoundSource.h"
#include "location/sounds/MusicGroup.h"

namespace Location::RurerEdar {

class MultitrackPlayableController;

/// One track of the song.
struct MultitrackItemData {
    MultitrackType type = MultitrackType::DRUMS1;
    Ref<Engine::SoundSource> audioSource;
    bool isPlayed = false; ///< it is heard
    FIELDS(type, audioSource)
};

/// The band. The first instrument starts all tracks of its song together; each is heard while a doll plays
/// its instrument. A band that is complete when the song ends is paid.
class MultitrackController : public Component {
public:
    static inline Event<> playingStarted, playingStopped;
    static inline Event<> playingFinished; ///< the song is over; its tracks run until the last doll has left

    void StartPlay();
    void StopPlay();
    void Finish();
    void PlayInstrument(MultitrackType type, float volume);
    /// Of the tracks that are heard.
    void ChangeVolume(float volume);
    /// By the distance of the camera.
    void CheckVolume();

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override { CheckVolume(); }

private:
    void OnItemOn(MultitrackType type);
    void OnItemOff(MultitrackType type);
    Steps Timer();
    void PayReward();

    Ref<PlayableSound> playableSound;
    Ref<MultitrackPlayableController> multitrackPlayableController;
    std::vector<MultitrackItemData> itemsData;
    std::vector<Ref<MultitrackItem>> itemsList;
    Ref<Engine::Particles> finalParticle;
    bool checkCameraDistance = true;
    float minDist = 3, maxDist = 30; ///< nearer is full volume, farther is silent
    float playingDuration = 30;      ///< s from the first instrument to the end
    float stopVolume = 0.0001f, playVolume = 1;

    Running playingRoutine;
    bool played = false; ///< the tracks run
    int instrumentsCounter = 0;

    FIELDS(playableSound, multitrackPlayableController, itemsData, itemsList, finalParticle,
           checkCameraDistance, minDist, maxDist, playingDuration, stopVolume, playVolume)
};

/// The band as a member of the music group. Scenes bind its lights to the two events.
class MultitrackPlayableController : public Component, public IPlayableSoundActivity {
protected:
    void GiveWay() override { multitrackController->StopPlay(); }

private:
    Ref<MultitrackController> multitrackController;
    FIELDS(multitrackController, soundOn, soundOff)
};

} // namespace Location::RurerEdar
