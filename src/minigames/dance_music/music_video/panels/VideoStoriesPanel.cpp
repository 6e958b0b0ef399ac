#include "minigames/dance_music/music_video/panels/VideoStoriesPanel.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "foundation/sounds/VoicePlayer.h"
#include "metagame/tutorials/VainTaps.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

namespace RurerEdar::MusicVideo {

COMPONENT(VideoStoriesPanel, Component, CreateNewVideo, ShowPanel, HidePanel)

void VideoStoriesPanel::OnStarted() {
    CreateClips();
    createClipButton->onClick.Add(this, &VideoStoriesPanel::CreateNewVideo);
    ::Game::Tutorial::IgnoreTouchesOfNothing(*hint);
    ::Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_45");
}

void VideoStoriesPanel::CreateClips() {
    const int saved = videoSaveManager->GetClipsCount();
    if (saved == 0) musicVideoTutorial->ClickToCreateButton(CreateClip(nullptr)->GetCreateButton());
    if (saved <= 1) CreateClip(nullptr);
    createClipButton->object->SetActive(true);
    for (const SharedClip& clip : videoSaveManager->GetClips()) videoClipUIs.push_back(CreateClip(clip));
    // so that a few slots stand in the middle
    parent->Get<Engine::FitContent>()->smallest.x = Engine::Rectangle::Of(*parent)->Parent()->Size().x;
    Engine::Canvas::UpdateAll(); // until the slots have their places, all would seem to be in view
    parent->GetAbove<Engine::ScrollView>()->SetHorizontalPosition(1); // the newest
}

Ref<VideoClipUI> VideoStoriesPanel::CreateClip(SharedClip clip) {
    const Ref<VideoClipUI> made = Copy(*slot, parent.Get());
    made->SetData(std::move(clip));
    made->CreateVideo.Add(this, &VideoStoriesPanel::CreateNewVideo);
    made->Click.Add(this, &VideoStoriesPanel::PlayVideo);
    made->RemoveVideo.Add(this, &VideoStoriesPanel::RemoveClip);
    return made;
}

void VideoStoriesPanel::PlayVideo(SharedClip clip) {
    HidePanel();
    PlayClip.Raise(clip);
}

void VideoStoriesPanel::CreateNewVideo() {
    musicVideoTutorial->CreateClip().NextStep();
    HidePanel();
    CreateVideo.Raise();
}

void VideoStoriesPanel::RemoveClip(SharedClip clip) {
    askPanel->Ask("delete_video", {this, [this, clip] { Remove(clip); }}, "Delete this Video?");
}

void VideoStoriesPanel::Remove(const SharedClip& clip) {
    for (const auto& one : videoClipUIs)
        if (one->GetClip() == clip) one->DefaultClipSettings();
    videoSaveManager->Remove(clip);
}

} // namespace RurerEdar::MusicVideo
