#include "minigames/dance_music/music_video/panels/VideoClipUI.h"

#include "engine/tween/Tween.h"
#include "minigames/dance_music/music_video/clips/Utils.h"

namespace RurerEdar::MusicVideo {

COMPONENT(VideoClipUI, Component)

constexpr float pulseScale = 1.4f;
constexpr float pulseTime = 0.85f; // s, each way
constexpr float coverReach = 0.8f; // screen widths from the middle, within which a slot has its cover

Event<> VideoClipUI::HideRemoveButtons;

void VideoClipUI::OnCreated() {
    HideRemoveButtons.Add(this, &VideoClipUI::HideRemoveButton);
    playVideo->onClick.Add(this, &VideoClipUI::PlayVideo);
    removeVideo->onClick.Add(this, &VideoClipUI::RemoveClip);
    createVideo->onClick.Add(this, &VideoClipUI::OnCreateVideo);
}

void VideoClipUI::SetData(SharedClip saved) {
    DefaultClipSettings();
    if (!saved) return Animate();
    clip = std::move(saved);
    SetEnabled(true);
    text->SetText(MinutesAndSeconds(clip->ClipTime()));
    text->object->Parent()->SetActive(true);
    ActivePlayButton(true);
    ActiveCreateButton(false);
}

void VideoClipUI::DefaultClipSettings() {
    ShowCover(false);
    clip = nullptr;
    SetEnabled(false); // an empty slot is nothing to touch, but for its button
    HideRemoveButton();
    ActivePlayButton(false);
    ActiveCreateButton(true);
    text->object->Parent()->SetActive(false);
}

void VideoClipUI::Animate() {
    Engine::Tween::Scale(createVideo->transform, pulseScale, pulseTime)
        .Ease(Engine::Ease::InCubic)
        .BackAndForth();
}

void VideoClipUI::OnLateFrame() {
    const float across = Engine::Camera::Main()->WorldToViewport(transform->Position()).x;
    const bool isInView = std::abs(across - 0.5f) < coverReach;
    if (isInView != showsCover) ShowCover(isInView);
}

void VideoClipUI::ShowCover(bool shows) {
    showsCover = shows;
    Utils::ShowCover(*backImage, shows ? std::string_view(clip->GetClipSprite()) : "");
}

void VideoClipUI::OnPointerDown(Engine::PointerEvent&) {
    HideRemoveButtons.Raise();
    ActiveRemoveButton(true);
    hop.Play(playVideo->transform);
    PlayClickSound();
}

void VideoClipUI::PlayVideo() {
    Click.Raise(clip);
    PlayClickSound();
}

void VideoClipUI::RemoveClip() {
    RemoveVideo.Raise(clip);
    PlayClickSound();
}

void VideoClipUI::OnCreateVideo() {
    CreateVideo.Raise();
    PlayClickSound();
}

} // namespace RurerEdar::MusicVideo
