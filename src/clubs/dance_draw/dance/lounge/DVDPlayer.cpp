#include "clubs/dance_draw/dance/lounge/DVDPlayer.h"

#include "framework/services/DelayedCallHandler.h"

namespace Location::RurerEdar {

COMPONENT(DVDController, Component, PlayIn, PlayOut, PlayIdle, DelayPlayVideo, StopVideo)
COMPONENT(DVDTaker, ActivityTaker)
COMPONENT(DVDActivity, StationaryActivity, OnAction, OnBreakAction)

constexpr float loadingTime = 1; // s from the disc to the film

void DVDController::OnCreated() {
    videoPlayer->onStarted.Add(this, &DVDController::StartSound);
    videoPlayer->onLoopPoint.Add(this, [this] {
        if (videoPlayer->IsPlaying()) StartSound();
    });
}

// ---- the tray ----

void DVDController::PlayIn() {
    if (isPlaying || !targetDVDDisc) return;
    targetDVDDisc->EnableCollider(false);
    isPlaying = true;
    anim->Trigger("PlayIn");
    activityComponent->Action(nullptr); // so the next tap is the one that switches off
    DelayPlayVideo(loadingTime);
}

void DVDController::PlayOut() {
    if (!isPlaying || !targetDVDDisc) return;
    std::exchange(targetDVDDisc, nullptr)->EnableCollider(true);
    isPlaying = false;
    anim->Trigger("PlayOut");
    StopVideo();
}

// ---- the film ----

void DVDController::DelayPlayVideo(float delay) {
    Engine::Stop(showTVImageRoutine);
    videoPlayer->Prepare();
    showTVImageRoutine =
        KOZ::DelayedCallHandler::DelayedCall({this, &DVDController::PlayVideo}, delay, false);
}

void DVDController::PlayVideo() {
    videoPlayer->Play();
    tvOffSprite->SetEnabled(false);
}

void DVDController::StopVideo() {
    Engine::Stop(showTVImageRoutine);
    tvOffSprite->SetEnabled(true);
    StopSound();
    videoPlayer->Stop();
}

/// As one of the club's effects: muted with them, and quieter from afar.
void DVDController::StartSound() {
    StopSound();
    if (!videoPlayer->SoundTrack()) return;
    filmSound = KOZ::AudioHandler({videoPlayer->SoundTrack()});
    heard = filmSound.Group(KOZ::StreamGroup::FX).Start();
    if (distanceSoundVolumeController) distanceSoundVolumeController->AddSound(filmSound);
}

void DVDController::StopSound() {
    if (distanceSoundVolumeController) distanceSoundVolumeController->RemoveSound(filmSound);
    heard.Stop();
}

// ---- disc and tap ----

void DVDTaker::Action(Activity& target) {
    const auto disc = target.Get<DVDDiscController>();
    if (target.activityType != ActivityType::DVD_DISC || !disc) return;
    DVDMachineController->SetTargetDisc(disc);
    DVDMachineController->PlayIn();
}

void DVDTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (target && target->activityType == ActivityType::DVD_DISC) DVDMachineController->PlayIdle();
}

void DVDActivity::BreakAction(ActivityTaker* place) {
    StationaryActivity::BreakAction(place);
    OnBreakAction();
}

} // namespace Location::RurerEdar
