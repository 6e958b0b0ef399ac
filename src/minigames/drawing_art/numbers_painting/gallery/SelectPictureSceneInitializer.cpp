#include "minigames/drawing_art/numbers_painting/gallery/SelectPictureSceneInitializer.h"

#include "engine/device/Screen.h"
#include "engine/tween/LookTween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScreenPlace.h"
#include "foundation/AssetsKeys.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"
#include "metagame/tutorials/VainTaps.h"
#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/StaticData.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"
#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SelectPictureSceneInitializer, Component)

constexpr float slideTime = 0.5f; // s
constexpr int enoughPictures = 2; // of one visit; who only follows the hand would never leave
constexpr float longVisit = 120;  // s, after which one is enough; the later ones take minutes

Ref<Engine::Sprite> SelectPictureSceneInitializer::GetSprite(int id) {
    using Game::Scripts::AssetsManagement::AssetsKeys::PUZZLE_NO_COLOR_PICTURE_PREFIX;
    return Resources::Load<Engine::Sprite>(Text(PUZZLE_NO_COLOR_PICTURE_PREFIX, id));
}

void SelectPictureSceneInitializer::OnCreated() {
    const bool hasPainted = KOZ::SceneLoader::GetPreviousSceneName() == "NumbersPainting";
    if (!hasPainted) {
        StaticData::CameAt = Time::Now();
        StaticData::FinishedPictures = 0;
    }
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
    if (isTutorial)
        selectPictureTutorial->ShowTutorial(*pictureButtons.front()->transform);
    else
        ShowLastPainted();
    hint->Choose = [this] { return ::Game::Tutorial::IdleHint::Move{FirstWanted()}; };
    ::Game::Tutorial::IgnoreTouchesOfNothing(*hint);
    KOZ::AudioControllerBase::PlayVoice("variduv_58", 1, false);

    exitHint->IsInVain = hint->IsInVain;
    hint->SetEnabled(!IsDone());
    exitHint->object->SetActive(IsDone());
}

void SelectPictureSceneInitializer::ShowLastPainted() {
    if (StaticData::PuzzleID < 0) return; // the lesson's, which hangs here no longer
    Engine::Canvas::UpdateAll(); // until the pictures have their places, all would seem to be in view
    const Object& picture = *pictureButtons.at(size_t(StaticData::PuzzleID))->object;
    pictureParent->GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(picture));
}

static bool IsInView(const Ref<PictureButton>& button) {
    const auto place = Engine::ScreenPlaceOf(*button->object);
    return place && place->x > 0 && place->x < float(Engine::Screen::width);
}

bool SelectPictureSceneInitializer::IsDone() const {
    const bool isLong = Time::Now() - StaticData::CameAt >= longVisit;
    return StaticData::FinishedPictures >= (isLong ? 1 : enoughPictures) ||
           std::ranges::all_of(pictureButtons, &PictureButton::IsFinished);
}

Ref<Transform> SelectPictureSceneInitializer::FirstWanted() {
    const auto isOpen = [](const auto& button) { return !button->IsFinished(); };
    for (const auto& button : pictureButtons)
        if (IsInView(button) && isOpen(button)) return button->transform;
    if (sliding) return nullptr;
    const auto open = std::ranges::find_if(pictureButtons, isOpen);
    const float place = float(open - pictureButtons.begin()) / float(pictureButtons.size() - 1);
    sliding = Engine::LookTween::ScrollX(pictureParent->GetAbove<Engine::ScrollView>(), place, slideTime);
    return nullptr;
}

} // namespace Game::DrawClub::NumbersPainting
