#include "minigames/drawing_art/numbers_painting/gallery/SelectPictureSceneInitializer.h"

#include "engine/ui/ScreenPlace.h"
#include "foundation/AssetsKeys.h"
#include "framework/audio/AudioController.h"
#include "metagame/tutorials/VainTaps.h"
#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SelectPictureSceneInitializer, Component)

Ref<Engine::Sprite> SelectPictureSceneInitializer::GetSprite(int id) {
    using Game::Scripts::AssetsManagement::AssetsKeys::PUZZLE_NO_COLOR_PICTURE_PREFIX;
    return Resources::Load<Engine::Sprite>(Text(PUZZLE_NO_COLOR_PICTURE_PREFIX, id));
}

void SelectPictureSceneInitializer::OnCreated() {
    isTutorial = !TutorialInfo::IsCompleted();
    for (int id = isTutorial ? tutorialPuzzleID : 0; id < totalNumber; ++id) {
        const auto button = Copy(*pictureButton, pictureParent.Get());
        const auto snapshot =
            PictureDataService::IsContainData(id) ? PictureDataService::GetSprite(id) : nullptr;
        button->Initialize(id, snapshot ? snapshot : GetSprite(id));
        button->SetInteractable(id == tutorialPuzzleID || !isTutorial);
        button->OnRefused.Add(selectPictureTutorial.Get(), &SelectPictureTutorial::Remind);
        pictureButtons.push_back(button);
    }
}

void SelectPictureSceneInitializer::OnStarted() {
    if (isTutorial) selectPictureTutorial->ShowTutorial(*pictureButtons.front()->transform);
    hint->Choose = [this] { return ::Game::Tutorial::IdleHint::Move{FirstSeen()}; };
    ::Game::Tutorial::IgnoreTouchesOfOnlookers(*hint);
    KOZ::AudioControllerBase::PlayVoice("variduv_58", 1, false);
}

Ref<Transform> SelectPictureSceneInitializer::FirstSeen() const {
    for (const auto& button : pictureButtons)
        if (const auto place = Engine::ScreenPlaceOf(*button->object); place && place->x > 0)
            return button->transform;
    return nullptr;
}

} // namespace Game::DrawClub::NumbersPainting
