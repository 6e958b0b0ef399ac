#pragma once

#include "engine/tween/ScaleShake.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "minigames/dance_music/music_video/clips/Clip.h"

namespace RurerEdar::MusicVideo {

/// A slot of the stories panel: a saved clip, or room for a new one. Its cover is decoded only while it is in
/// view.
class VideoClipUI : public Component, public Engine::IPointerDown {
public:
    static Event<> HideRemoveButtons;
    Event<SharedClip> Click, RemoveVideo;
    Event<> CreateVideo;

    /// None makes it an empty slot whose button pulses.
    void SetData(SharedClip saved);
    const SharedClip& GetClip() const { return clip; }
    Ref<Transform> GetCreateButton() const { return createVideo->transform; }
    /// Empties it.
    void DefaultClipSettings();
    void Animate();

    void ActivePlayButton(bool value) { playVideo->object->SetActive(value); }
    void ActiveCreateButton(bool value) { createVideo->object->SetActive(value); }
    void ActiveRemoveButton(bool value) { removeVideo->object->SetActive(value); }
    void HideRemoveButton() { ActiveRemoveButton(false); }
    void PlayVideo();
    void RemoveClip();
    void OnCreateVideo();

    /// Offers to delete its clip, and shows what plays it.
    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnCreated() override;
    void OnLateFrame() override;

private:
    void ShowCover(bool shows);

    Ref<Engine::Image> backImage;
    Ref<Engine::Button> removeVideo, playVideo, createVideo;
    Ref<Engine::Label> text; ///< the length; its parent is hidden with it
    FIELDS(backImage, removeVideo, playVideo, createVideo, text)

    SharedClip clip;
    bool showsCover = false;
    Engine::ScaleShake hop{{0.25f, 0.25f, 0}, 0.6f, 5}; ///< of the play button
};

} // namespace RurerEdar::MusicVideo
