#include "minigames/dance_music/music_video/recording/RecordingVideoController.h"

#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

namespace RurerEdar::MusicVideo {

COMPONENT(RecordTimeManager, TimeBase)
COMPONENT(RecordingVideoController, Component, Recording, StopRecording, StopRecordingAction)

constexpr float shortestClip = 5;      // s until the stop button comes
constexpr float firstPhotoTime = 0.5f; // s into the recording
constexpr float propsPhotoTime = 0.2f; // s after a doll has begun to play
constexpr float lessonDanceTime = 5;   // s for which the lesson's second doll may be moved
constexpr float lessonLastTime = 0.5f; // s that are recorded after that

void RecordTimeManager::OnLateFrame() {
    if (!GoOnUnlessAsked(recordingVideoController->IsRecording())) return;
    SetTime(GetTime() + Time::Delta());
    duration = GetTime();
    if (duration <= maxClipTime) return;
    recordingVideoController->StopRecordingAction(); // first: its snapshot is to show the lamps that are on
    recordingVideoController->StopRecording();       // what the lesson does not let end that way
}

void RecordingVideoController::OnShown() {
    ElementAction::Touch.Add(&links, [this](ElementAction& element) { Click(element); });
    DollAction::AnimationSelect.Add(&links, [this](DollAction& doll) { Click(doll); });
}

void RecordingVideoController::Recording() {
    if (isRecording) return;
    ClearClip();
    dollActions = elements->GetDollActions();
    actions = elements->GetElementActions();
    isRecording = true;
    elements->BlockedAction(videoTutorial->IsTutorialActive());
    if (videoTutorial->IsTutorialActive()) videoTutorial->UnblockBall();
    Start(OfferStop());
    Start(PhotoAfter(firstPhotoTime));
}

Steps RecordingVideoController::ClipSeconds(float seconds) {
    const float end = ClipTime() + seconds;
    while (isRecording && ClipTime() < end) co_await NextFrame();
}

Steps RecordingVideoController::OfferStop() {
    co_await ClipSeconds(shortestClip);
    if (isRecording) stopRecordingPanel->ShowPanel();
}

Steps RecordingVideoController::PhotoAfter(float seconds) {
    co_await Seconds(seconds);
    DoPhotoAfterAction();
}

void RecordingVideoController::DoPhotoAfterAction() {
    if (!videoTutorial->IsTutorialActive()) DoPhoto.Raise();
}

void RecordingVideoController::StopRecording() {
    if (!isRecording) return;
    if (!videoTutorial->Allows(Lesson::finishRecording)) Return.Raise();
    isRecording = false;
    elements->BlockedAction(true);
}

void RecordingVideoController::StopRecordingAction() {
    if (!videoTutorial->Allows(Lesson::finishRecording)) return;
    DoPhotoAfterAction();
    StopRecording();
    stopRecord.Raise();
}

SharedClip RecordingVideoController::GetClip() const {
    return std::make_shared<Clip>(0, actions, dollActions, ClipTime());
}

void RecordingVideoController::ClearClip() {
    StopSteps();
    isRecording = photoDollTime = drag = false;
    timeManager->ResetDurationTime();
    timeManager->ResetTime();
    actions.clear();
    dollActions.clear();
}

void RecordingVideoController::Click(ElementAction& element) {
    if (!isRecording) return;
    Teach(element);
    actions.push_back({element.Id(), element.transform->Position(), element.IsOn(), ClipTime()});
    soundsData->PlaySound(element.Id(), element.IsOn());
}

void RecordingVideoController::Click(DollAction& doll) {
    if (!isRecording) return;
    Teach(doll);
    if (HasEntryNow(doll.GetCharacter())) return;
    dollActions.push_back({doll.GetCharacter(), doll.transform->Position(), doll.CurrentAnimation(),
                           doll.CurrentProps(), ClipTime()});
    if (doll.CurrentProps() != noProps && !std::exchange(photoDollTime, true))
        Start(PhotoAfter(propsPhotoTime));
}

bool RecordingVideoController::HasEntryNow(Character character) const {
    for (auto entry = dollActions.rbegin(); entry != dollActions.rend() && entry->Time == ClipTime(); ++entry)
        if (entry->Character == character) return true;
    return false;
}

// ---- in the lesson ----

void RecordingVideoController::Teach(const ElementAction& element) {
    using namespace Lesson;
    if (videoTutorial->IsAt(switchFirstLight) && element.Id() == firstLight) {
        videoTutorial->BlockElement(firstLight);
        videoTutorial->CompleteStep(switchFirstLight); // which frees the second one
    } else if (videoTutorial->IsAt(switchSecondLight) && element.Id() == secondLight) {
        videoTutorial->BlockElement(secondLight);
        videoTutorial->CompleteStep(switchSecondLight);
        videoTutorial->UnBlockDollMove(firstDoll);
    }
}

void RecordingVideoController::Teach(DollAction& doll) {
    using namespace Lesson;
    if (videoTutorial->IsAt(playInstrument) && doll.GetCharacter() == firstDoll &&
        doll.CurrentProps() != noProps) {
        videoTutorial->BlockDollMove(firstDoll);
        videoTutorial->CompleteStep(playInstrument);
        videoTutorial->UnBlockDollMove(secondDoll);
    } else if (videoTutorial->IsAt(moveDoll) && doll.GetCharacter() == secondDoll && !drag) {
        drag = true;
        Start(EndLessonRecording(&doll));
    }
}

Steps RecordingVideoController::EndLessonRecording(Ref<DollAction> doll) {
    co_await ClipSeconds(lessonDanceTime);
    videoTutorial->CompleteStep(Lesson::moveDoll);
    videoTutorial->BlockDollMove(Lesson::secondDoll);
    doll->Animator().SetIdleAnimation();
    co_await ClipSeconds(lessonLastTime);
    isRecording = false;
}

} // namespace RurerEdar::MusicVideo
