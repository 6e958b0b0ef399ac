#include "minigames/dance_music/music_video/recording/PlayVideoController.h"

namespace RurerEdar::MusicVideo {

COMPONENT(PlayTimeManager, TimeBase, ResetSlider, HidePlayPanel)
COMPONENT(PlayVideoController, PlayTimeManager, Play, PlayButton, PauseButton, ReplayButton, Stop,
          KillRoutines)
COMPONENT(PlaySavedVideo, Component)

static void StopEffects() { KOZ::AudioController::Release(KOZ::StreamGroup::FX); }

void PlayTimeManager::SetMaxSliderValue(float value, bool hidesButtons) {
    buttonPanel->SetActive(!hidesButtons);
    canvas->SetActive(true);
    slider->SetMax(std::max(value, 0.f));
    isComplete = false;
}

void PlayTimeManager::ResetSlider() {
    isComplete = false;
    slider->Set(0);
}

void PlayTimeManager::OnFrame() {
    if (!GoOnUnlessAsked(isPlaying)) return;
    SetTime(slider->Value() + Time::Delta());
    slider->Set(GetTime());
    PlayUpdate();
    if (slider->Value() < slider->Max() || isComplete) return;
    isComplete = true;
    isPlaying = false;
    Complete();
}

// ---- acting a clip ----

void PlayVideoController::SetClip(SharedClip newClip, bool isSaved) {
    ClearClip();
    clip = std::move(newClip);
    SetMaxSliderValue(clip->ClipTime(), isSaved);
    Rewind();
    elements->BlockedMoving(true);
    StopEffects();
    SplitDollTrack();
}

void PlayVideoController::SplitDollTrack() {
    for (const DataDollActions& entry : clip->GetDollAction()) {
        auto track = std::ranges::find(dollsActions, entry.Character, &DollTrack::character);
        if (track == dollsActions.end()) track = dollsActions.insert(track, {entry.Character, {}});
        track->entries.push_back(&entry);
    }
}

void PlayVideoController::PlayUpdate() {
    if (!clip) return;
    PlayElement();
    for (DollTrack& track : dollsActions) PlayDoll(track);
}

/// One entry a frame at most.
void PlayVideoController::PlayElement() {
    if (elementActionIndex >= clip->GetElementAction().size()) return;
    const DataElementActions& entry = clip->GetElementAction()[elementActionIndex];
    if (GetTime() < entry.Time) return;
    ++elementActionIndex;
    const auto element = elements->GetClipElement(entry.Id);
    if (!element) return;
    element->SetState(entry.State);
    if (entry.Time == 0 && !entry.State) return; // it has been off all along
    const KOZ::PlayingSound sound = soundsData->PlaySound(entry.Id, entry.State);
    if (!sound) return;
    const auto item = std::ranges::find(sounds, entry.Id, &SoundItem::Id);
    item == sounds.end() ? sounds.push_back({entry.Id, sound}) : item->ChangeSound(sound);
}

void PlayVideoController::PlayDoll(DollTrack& track) {
    const auto doll = elements->GetDollElement(track.character);
    if (!doll) return;
    // She has one stride a frame for each entry of her track: to the next entry when that is due, else
    // towards it.
    for (size_t strides = track.entries.size(); track.reached + 1 < track.entries.size(); --strides) {
        const DataDollActions& next = *track.entries[track.reached + 1];
        if (GetTime() < next.Time) {
            const float left = std::pow(1 - GetTime() / next.Time, float(strides));
            doll->transform->SetPosition(next.Position +
                                         (Vec2(doll->transform->Position()) - next.Position) * left);
            return;
        }
        ++track.reached;
        doll->transform->SetPosition(next.Position);
        doll->SetAnimation(next.Animation, next.Props);
    }
}

void PlayVideoController::Complete() {
    FinishedPlay.Raise();
    ReplayButton();
}

// ---- its buttons ----

void PlayVideoController::Play() {
    Freeze(false);
    SetIsPlaying(true);
}

void PlayVideoController::PlayButton() {
    if (!IsPlaying()) Play();
}

void PlayVideoController::PauseButton() {
    if (!IsPlaying()) return;
    Freeze(true);
    SetIsPlaying(false);
}

void PlayVideoController::ReplayButton() {
    Rewind();
    StopEffects();
}

void PlayVideoController::Stop() {
    afterFinish.Raise();
    Rewind();
}

void PlayVideoController::ClearClip() {
    KillRoutines();
    dollsActions.clear();
    clip = nullptr;
}

void PlayVideoController::KillRoutines() {
    SetIsPlaying(false);
    elementActionIndex = 0;
}

void PlayVideoController::Rewind() {
    KillRoutines();
    elements->SetElementsToStartPosition();
    elements->SetDollsToStartPosition();
    ResetSlider();
    ResetTime();
    for (DollTrack& track : dollsActions) track.reached = 0;
}

// ---- a saved one ----

void PlaySavedVideo::PlayVideoFromSave(const SharedClip& clip) {
    for (const DataDollActions& entry : clip->GetDollAction())
        if (entry.Time == 0) Build(entry);
    for (const DataElementActions& entry : clip->GetElementAction())
        if (entry.Time == 0) Build(entry);
    playVideo->SetClip(clip, true);
    playVideo->Play();
}

void PlaySavedVideo::Build(const DataDollActions& entry) {
    const Doll* offered = elementsData->GetDoll(entry.Character);
    if (!offered || elementsInScene->GetDollElement(entry.Character)) return;
    elementsInScene->SetNewDollAction(CopyAt(*offered->original, entry.Position));
    elementsInScene->AddStartDollAction(entry);
}

void PlaySavedVideo::Build(const DataElementActions& entry) {
    const Element* offered = elementsData->GetElement(entry.Id);
    if (!offered || elementsInScene->GetClipElement(entry.Id)) return;
    elementsInScene->SetNewElementAction(CopyAt(*offered->original, entry.Position));
    elementsInScene->AddStartElementAction(entry);
}

} // namespace RurerEdar::MusicVideo
