#pragma once

#include "clubs/dance_draw/dance/lounge/DVDDisc.h"
#include "engine/draw/Animator.h"
#include "engine/video/VideoPlayer.h"
#include "location/core/ActivityTaker.h"
#include "location/core/StationaryActivity.h"
#include "location/sounds/DistanceSoundVolumeController.h"

namespace Location::RurerEdar {

/// The DVD player and its television. Every disc starts the same film; a tap ends it and gives the disc free.
class DVDController : public Component {
public:
    /// Also in the second before the film begins.
    bool IsPlaying() const { return isPlaying; }
    void SetTargetDisc(Ref<DVDDiscController> disc) { targetDVDDisc = disc; }

    /// The tray goes in with the disc, comes out with it, stands empty.
    void PlayIn();
    void PlayOut();
    void PlayIdle() { anim->Trigger("Idle"); }

    /// In place of a start that still waits.
    void DelayPlayVideo(float delay);
    void StopVideo();

    FIELDS(anim, tvOffSprite, videoPlayer, activityComponent, distanceSoundVolumeController)

protected:
    void OnCreated() override;
    void OnHidden() override { StopSound(); }

private:
    void PlayVideo();
    void StartSound();
    void StopSound();

    Ref<Engine::Animator> anim;
    Ref<Engine::SpriteRenderer> tvOffSprite;
    Ref<Engine::VideoPlayer> videoPlayer;
    Ref<StationaryActivity> activityComponent;
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< may be none

    bool isPlaying = false;
    Ref<DVDDiscController> targetDVDDisc;
    Running showTVImageRoutine;
    KOZ::AudioHandler filmSound;
    KOZ::PlayingSound heard;
};

/// The tray, which takes a disc unless the film runs. One that was left in it makes room.
class DVDTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity&) override { return !DVDMachineController->IsPlaying(); }
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<DVDController> DVDMachineController;
    FIELDS(DVDMachineController)
};

/// The tap that ends the film.
class DVDActivity : public StationaryActivity {
public:
    bool IsCanUsed() const override { return dvdController->IsPlaying(); }
    void BreakAction(ActivityTaker* place) override;

    // For the calls of scene files.
    void OnAction() {}
    void OnBreakAction() { dvdController->PlayOut(); }

private:
    Ref<DVDController> dvdController;
    FIELDS(dvdController)
};

} // namespace Location::RurerEdar
