#pragma once

#include "foundation/sounds/BackgroundSound.h"
#include "metagame/Names.h"
#include "minigames/drawing_art/find_the_doll/SearchTimer.h"
#include "minigames/drawing_art/find_the_doll/crowd/DollSkinSetterInspector.h"
#include "minigames/drawing_art/find_the_doll/task/TaskDollHeadPanel.h"

namespace ArtClub::FindTheDoll {

/// Five dolls of a strolling crowd are to be found before the time is up. The first visit begins with a
/// lesson: one doll in a small crowd, followed by hand and camera. It runs on the same clock.
class FindTheDollController : public Component {
public:
    static inline Event<> MoveDolls;         ///< the task is shown
    static inline Event<> ActivateColliders; ///< the search begins

protected:
    void OnCreated() override;
    void OnStarted() override { countdown->Activate(); }
    void OnFrame() override;
    void OnDestroyed() override { finger.reset(); }

private:
    void Init();
    void BeginMainGame();
    void BeginTutorial();
    Steps PointAtDoll();
    void SetSettingHead(Looks head);
    void ShowMission();
    void ActivateTimer();
    void Selected(Ref<DollClickHandler> tapped);
    void SelectedInTutorial(DollClickHandler& tapped);
    void FinishTutorial();
    /// One who is sought and not hidden behind others, or a pull towards her.
    IdleHint::Move ChooseHint() const;
    Steps ResetGame();
    void Win();
    void Loose();
    Steps HideUICameraCanvas(bool isWin);
    Steps Rejoice();

    Ref<DollSkinSetterInspector> dolls;
    Ref<TaskDollHeadPanel> headPanels;
    Ref<SearchTimer> searchTimer;
    Ref<DollColliderHandler> colliderHandler;
    Ref<UICamaraContent> gameCameraHendlerContent;
    Ref<Countdown> countdown;
    Ref<CameraMoving> cameraMoving;
    Ref<Game::Scripts::BackgroundSound> backgroundSound;
    Ref<IdleHint> hint;
    Ref<Transform> leftInView, rightInView; ///< between which the hand pulls the fair along
    std::string tutorialKey = "FindTheDollTutorial";
    Event<> onRejoice; ///< all are found, and the last photo is taken
    Event<> onTimeUp;
    FIELDS(dolls, headPanels, searchTimer, colliderHandler, gameCameraHendlerContent, countdown, cameraMoving,
           backgroundSound, hint, leftInView, rightInView, tutorialKey, onRejoice, onTimeUp)

    std::optional<FingerTutorial> finger;
    Ref<Transform> tutorialDoll; ///< until she is found
    std::vector<Looks> headList;
    bool inTutorial = false;
    bool isFinishGame = false;
};

} // namespace ArtClub::FindTheDoll
