#pragma once

#include "foundation/widgets/PanelMover.h"
#include "metagame/tutorials/FadeTutorial.h"
#include "metagame/tutorials/TutorialBase.h"
#include "minigames/dance_music/music_video/catalogue/CategoryToggles.h"
#include "minigames/dance_music/music_video/stage/ElementsInScene.h"

namespace RurerEdar::MusicVideo {

/// The steps of the lesson, and what it is played with.
namespace Lesson {
enum Step {
    chooseDolls,
    placeFirstDoll,
    placeSecondDoll,
    chooseInstruments,
    placeInstrument,
    chooseLights,
    placeFirstLight,
    placeSecondLight,
    record,
    switchFirstLight,
    switchSecondLight,
    playInstrument,
    touchDoll,
    chooseDance,
    moveDoll,
    finishRecording,
    watch,
    clear
};
constexpr int firstLight = 4, secondLight = 6, instrument = 14; // ids, and places in the catalogue
constexpr Character firstDoll = Character::Lina, secondDoll = Character::Rami;
} // namespace Lesson

/// Leads through a whole clip, from its first step each time the catalogue opens, until it has been finished
/// once. Whoever owns a control asks it whether that may act.
class MusicVideoTutorial : public ::Game::Tutorial::TutorialBase {
public:
    bool IsAt(int step) const { return CurrentStepIndex() == step && IsTutorialActive(); }
    /// At that step, and after the lesson.
    bool Allows(Lesson::Step step) const { return CurrentStepIndex() == step || !IsTutorialActive(); }
    /// The step is to choose this one.
    bool Awaits(Category category) const;

    /// The lesson before this one: one tap on the stories panel.
    TutorialBase& CreateClip() const { return *tutorialBase; }
    void ClickToCreateButton(Ref<Transform> button);

    /// Begins, with the cells that it points at.
    void SetPositions(Ref<UIBase> firstDoll, Ref<UIBase> secondDoll, Ref<UIBase> instrument,
                      Ref<UIBase> firstItem, Ref<UIBase> secondItem);
    void Check();
    /// Forgets its steps and cells.
    void ResetStates();

    // ---- steps that are done; those that are not due change nothing ----
    void CheckCategoryInTutorial(Category category);
    void CompleteStep(int index);
    void CompleteRecordStep() { CompleteStep(Lesson::record); }
    void FinalStep() { CompleteStep(Lesson::clear); }

    // ---- what can be touched ----
    /// This one alone.
    void UnBlockToogle(Category category);
    void BlockAllToggle() { UnBlockToogle(Category::None); }
    /// The stage is full.
    void ShowRecordButton();
    /// The second doll's cell and place, and the second light's cell.
    void UnBlockDoll();
    void UnLockElement() { secondOtherItem->SetOnScene(false); }
    void UnBlockElement(int id) { BlockTaps(id, false); }
    void BlockElement(int id) { BlockTaps(id, true); }
    void UnblockBall() { UnBlockElement(Lesson::firstLight); }
    void BlockDollMove(Character character) { BlockDoll(character, true); }
    void UnBlockDollMove(Character character) { BlockDoll(character, false); }

    // ---- what has come onto the stage ----
    void SetTapElement(const ClipElement& element) { clipElements.push_back(element); }
    void SetDoll(const ClipDoll& doll) { clipDoll.push_back(doll); }

    void OnCreated() override;

protected:
    bool IsAllElseClosed() const override { return true; } // in all steps, dark or not
    void FinishState() override;
    using TutorialBase::StartStepAction;
    void StartStepAction(Ref<Transform> point) override;
    void EndStepAction() override { fadeTutorial->Hide(); }
    /// What stands on the stage has a hop of its own; two at once would leave it in another size.
    void Hop(Ref<Transform> wanted) override;

private:
    /// Once the stage is full they also point at what stands there, wherever it is led.
    std::vector<::Game::Tutorial::Step> MakeSteps() const;
    void BlockTaps(int id, bool blocks);
    void BlockDoll(Character character, bool blocks);

    Ref<TutorialBase> tutorialBase;
    Ref<::Game::Tutorial::FadeTutorial> fadeTutorial;
    Ref<DollSlot> dollSlot;                             ///< hidden until the first doll stands
    Ref<Transform> dollType, instrumentType, otherType; ///< toggles
    Ref<Transform> firstPutDollPosition, secondPutDollPosition, instrumentPosition, firstOtherItemPosition,
        secondOtherItemPosition, movePosition;
    Ref<Transform> recordButton, finishRecord, playButton, confirmClear;
    Ref<Object> animationButton; ///< the parent of the dances' buttons
    Ref<Engine::ScrollView> scrollView;
    Ref<PanelMover> recordPanel;
    std::vector<Ref<CategoryToggle>> toggles;
    FIELDS(tutorialBase, fadeTutorial, dollSlot, dollType, instrumentType, otherType, firstPutDollPosition,
           secondPutDollPosition, instrumentPosition, firstOtherItemPosition, secondOtherItemPosition,
           movePosition, recordButton, finishRecord, playButton, confirmClear, animationButton, scrollView,
           recordPanel, toggles)

    Ref<UIBase> firstTutorialDoll, secondTutorialDoll, firstInstrument, firstOtherItem, secondOtherItem;
    std::vector<ClipElement> clipElements;
    std::vector<ClipDoll> clipDoll;
};

} // namespace RurerEdar::MusicVideo
