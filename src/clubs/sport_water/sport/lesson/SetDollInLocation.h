#pragma once

#include "framework/scenes/Scenes.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageController.h"
#include "location/core/panel/CharactersUI.h"
#include "location/life/wishes/PersonsWishesController.h"
#include "metagame/tutorials/ButtonLock.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Location::SportClub {

/// The sport club's second lesson: a doll comes out of the panel, gets a ball and shoes, throws on the lane,
/// and goes into the bowling game. It narrows the club and takes its buttons away for good, since it ends
/// with the scene. Who leaves before finds her doll in the panel again, and the lesson at its beginning.
class SetDollInLocation : public Game::Tutorial::TutorialBase {
public:
    /// What the hand shows at each step.
    enum Task { BringDoll, GiveBall, PutOnLane, GiveShoes, StartLane, PutOnEntrance, StartGame };

    void SetPanelParent(const Object& charactersUI, Ref<LocationController> club);
    /// Begins; without a doll of the player's in the panel it is finished at once.
    void OnTutorial();
    void Next();
    void StopCamera();
    void StartCamera() { cameraMover->Play(); }

    FIELDS(wishesController, cameraFollow, cameraMover, cameraPosition, dollPosition, ball, boots,
           shadowGameInLocation, playButton, shadowMiniGame, playGameButton, positionToGetInGame, startDelay,
           sitPosition, hides)

protected:
    bool IsAllElseClosed() const override { return true; }
    void Hop(Ref<Transform> wanted) override;

private:
    using Card = Game::Characters_UI::Scripts::CharacterContainer;

    Ref<Card> FirstOwnCard() const;
    void ClearTheStage();
    Steps OpenPanel();
    Steps ShowCard();
    /// With the shoes and the doll, however narrow the window is, and with her card as long as she is in the
    /// panel.
    void ShowLane(bool travels = false);
    Steps ShowPlayButton();

    void OnDollArrived(PersonageController& arrived);
    void OnThingTaken(Activity& thing);
    void OnBallTaken(Activity& taken);
    void OnLaneEntered();
    void OnShoesTaken();
    void OnThrown();
    void OnEntranceEntered();
    void OnSwitch(KOZ::Scenes scene);

    bool IsAt(Task task) const { return CurrentStepIndex() == task; }
    void LetDollBeDragged(bool may) { doll->activityComponent->IsCanMove = may; }
    void WidenDoll(bool wide);
    void KeepDollInView();
    void OpenPlaces(bool open);
    void StartPulse(Ref<Transform> thing);
    void EndPulse(Ref<Transform> thing);

    Ref<PersonsWishesController> wishesController;
    Ref<CameraFollow> cameraFollow;
    Ref<CameraMoving> cameraMover;
    Ref<Object> cameraPosition; ///< lane, ball and shoes are in view from there, unless the window is narrow
    Ref<Object> positionToGetInGame; ///< and from there lane and entrance
    Ref<Transform> dollPosition, ball, boots;
    Ref<Transform> shadowGameInLocation, playButton; ///< of the lane
    Ref<Transform> shadowMiniGame, playGameButton;   ///< of the entrance
    Ref<Engine::Collider> sitPosition;               ///< takes no doll until she has thrown
    std::vector<Ref<Object>> hides;                  ///< buttons that would only look usable
    float startDelay = 2;                            ///< s; the panel is up and at rest by then

    Ref<LocationController> locationController;
    Ref<Game::Characters_UI::Scripts::Panel> panel;
    Ref<Game::Characters_UI::Scripts::ShowHideButton> showHideButton;
    Ref<Game::BottomPanel::LoadDollManager> dollManager;
    Ref<Card> card;
    Ref<PersonageController> doll;
    Vec2 dollSize; ///< of the area in which fingers find her, while it is wider
    Engine::Tween pulse;
    Game::Tutorial::ButtonLock buttons;
    Connections awaited; ///< what ends the current step
};

} // namespace Location::SportClub
