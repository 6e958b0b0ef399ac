#include "minigames/dance_music/music_video/panels/PhotoFrameController.h"

#include "metagame/Names.h"

namespace RurerEdar::MusicVideo {

COMPONENT(Frame, Component)
COMPONENT(PhotoFrameController, Component)

constexpr size_t mostSnapshots = 3;
constexpr size_t closeUp = 1;             // among them
constexpr float closeUpSize = 2.7f;       // half of the height that it shows
constexpr Vec3 closeUpMiddle{0, 3.9f, 0}; // from her feet

void Frame::SetSpriteToFrame(const std::string& spriteText) {
    frame = spriteText;
    Utils::ShowCover(*image, frame);
}

void PhotoFrameController::OnCreated() {
    for (const auto& photo : photos) photo->OnSelect.Add(this, &PhotoFrameController::SelectedFrame);
}

void PhotoFrameController::DoPhoto() {
    if (stringFrames.size() >= mostSnapshots) return;
    const float wholeStage = camera->halfHeight;
    const Vec3 place = camera->transform->Position();
    if (const auto star = Star(); star && stringFrames.size() == closeUp) {
        camera->halfHeight = closeUpSize;
        camera->transform->SetPosition(Vec3(0, 0, place.z) + star->transform->Position() + closeUpMiddle);
    }
    stringFrames.push_back(Utils::TextureToStringSoon(*camera, coverWidth, coverHeight));
    camera->halfHeight = wholeStage;
    camera->transform->SetPosition(place);
}

Ref<DollAction> PhotoFrameController::Star() {
    const auto fromTheLight = [](const Ref<DollAction>& doll) {
        return std::pair(doll->CurrentProps() == noProps, std::abs(doll->transform->Position().x));
    };
    const auto dolls = World::FindAll<DollAction>();
    const auto star = std::ranges::min_element(dolls, {}, fromTheLight);
    return star == dolls.end() ? nullptr : Ref<DollAction>(*star);
}

void PhotoFrameController::ShowFramePanel() {
    canvas->SetActive(true);
    SetPhotos();
    AudioController::PlaySound("cheer");
    VoicePlayer::PlayVoiceAsSolo("choose_cover");
}

void PhotoFrameController::SetPhotos() {
    for (size_t index = 0; index < photos.size(); ++index) {
        const bool isTaken = index < stringFrames.size();
        photos[index]->object->SetActive(isTaken);
        photos[index]->SetSpriteToFrame(isTaken ? stringFrames[index].Get() : "");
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
