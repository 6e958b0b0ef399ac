#pragma once

#include "engine/input/Pointer.h"
#include "minigames/dance_music/music_video/clips/Utils.h"
#include "minigames/dance_music/music_video/stage/DollAction.h"

namespace RurerEdar::MusicVideo {

/// One snapshot to choose from.
class Frame : public Component, public Engine::IPointerClick {
public:
    Event<const std::string&> OnSelect;

    void SetSpriteToFrame(const std::string& spriteText);
    /// With a copy, since whoever hears it may clear the frames.
    void OnPointerClick(Engine::PointerEvent&) override { OnSelect.Raise(std::string(frame)); }

private:
    Ref<Engine::Image> image;
    std::string frame;
    FIELDS(image)
};

/// Takes the snapshots of a recording, and lets the player choose one of them as its cover.
class PhotoFrameController : public Component {
public:
    Event<const std::string&> ChoiceFrame;

    /// Nothing when it holds three. The second one shows a doll from nearby.
    void DoPhoto();
    void ShowFramePanel();
    /// The snapshots stay.
    void HideFramePanel() { canvas->SetActive(false); }
    void SetPhotos();
    void SelectedFrame(const std::string& text);
    void Clear();

    void OnCreated() override;

private:
    /// Whoever plays an instrument, or else stands in the middle. May be none.
    static Ref<DollAction> Star();

    Ref<Engine::Camera> camera;
    Ref<Object> canvas;
    std::vector<Ref<Frame>> photos;
    FIELDS(camera, canvas, photos)

    std::vector<Engine::Later<std::string>> stringFrames;
};

} // namespace RurerEdar::MusicVideo
