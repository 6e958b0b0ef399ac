#include "minigames/drawing_art/numbers_painting/gallery/PictureButton.h"

#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/StaticData.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(PictureButton, Component, Button_OnButtonPressed)

void PictureButton::Initialize(int id, Ref<Engine::Sprite> sprite) {
    this->id = id;
    pictureImage->SetSprite(std::move(sprite));
}

void PictureButton::Button_OnButtonPressed() {
    if (KOZ::SceneLoader::IsLoadingLevel()) return;
    StaticData::PuzzleID = id;
    KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::NumbersPainting);
}

void PictureButton::OnPointerDown(Engine::PointerEvent&) {
    if (IsInteractable()) return;
    swing.Play(sheet);
    KOZ::AudioController::PlaySound(AudioMaterials::SHEET_SWINGS);
    OnRefused.Raise();
}

} // namespace Game::DrawClub::NumbersPainting
