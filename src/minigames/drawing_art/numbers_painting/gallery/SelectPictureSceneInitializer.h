#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/numbers_painting/gallery/PictureButton.h"
#include "minigames/drawing_art/numbers_painting/tutorial/SelectPictureTutorial.h"

namespace Game::DrawClub::NumbersPainting {

/// Fills the gallery: each picture as it was left, or blank. Until the lesson is done its picture comes
/// first, and no other can be chosen.
class SelectPictureSceneInitializer : public Component {
public:
    /// The picture without its colours.
    static Ref<Engine::Sprite> GetSprite(int id);

    void OnCreated() override;
    void OnStarted() override;

private:
    /// She looks for it where she has left it, which may be far along the line.
    void ShowLastPainted();
    /// She has finished all, or enough since she came from the club.
    bool IsDone() const;
    /// The first in view that isn't finished. If there is none, the gallery slides to one.
    Ref<Transform> FirstWanted();

    std::vector<Ref<PictureButton>> pictureButtons;
    bool isTutorial = false;
    Engine::Tween sliding;

    int totalNumber = 10;
    Ref<Object> pictureParent;
    Ref<PictureButton> pictureButton; ///< the template
    Ref<SelectPictureTutorial> selectPictureTutorial;
    Ref<::Game::Tutorial::IdleHint> hint, exitHint; ///< the hand leads to a picture, or out
    FIELDS(totalNumber, pictureParent, pictureButton, selectPictureTutorial, hint, exitHint)
};

} // namespace Game::DrawClub::NumbersPainting
