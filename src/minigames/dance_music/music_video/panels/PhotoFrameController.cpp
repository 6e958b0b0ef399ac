#include "minigames/dance_music/music_video/panels/PhotoFrameController.h"

#include "minigames/dance_music/music_video/Names.h"

namespace RurerEdar::MusicVideo {

COMPONENT(Frame, Component)
COMPONENT(PhotoFrameController, Component)

constexpr size_t mostSnapshots = 3;

void Frame::SetSpriteToFrame(const std::string& spriteText) {
    frame = spriteText;
    Utils::ShowCover(*image, frame);
}

void PhotoFrameController::OnCreated() {
    for (const auto& photo : photos) photo->OnSelect.Add(this, &PhotoFrameController::SelectedFrame);
}

void PhotoFrameController::DoPhoto() {
    if (stringFrames.size() < mostSnapshots)
        stringFrames.push_back(Utils::TextureToStringSoon(*camera, coverWidth, coverHeight));
}

void PhotoFrameController::ShowFramePanel() {
    canvas->SetActive(true);
    SetPhotos();
}

void PhotoFrameController::SetPhotos() {
    for (size_t index = 0; index < photos.size(); ++index) {
        const bool isTaken = index < stringFrames.size();
        photos[index]->object->SetActive(isTaken);
        photos[index]->SetSpriteToFrame(isTaken ? stringFrames[index].get() : "");
    }
}

void PhotoFrameController::SelectedFrame(const std::string& text) {
    ChoiceFrame.Raise(text);
    PlayClickSound();
}

void PhotoFrameController::Clear() {
    stringFrames.clear();
    SetPhotos();
}

} // namespace RurerEdar::MusicVideo
