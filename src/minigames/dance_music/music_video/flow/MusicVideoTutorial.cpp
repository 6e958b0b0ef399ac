#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

#include "foundation/sounds/VoicePlayer.h"
#include "metagame/finger_hints/FingerManager.h"

namespace RurerEdar::MusicVideo {

COMPONENT(MusicVideoTutorial, ::Game::Tutorial::TutorialBase, CompleteStep, CompleteRecordStep, FinalStep)

constexpr size_t shownDance = 3; // among the dances' buttons

void MusicVideoTutorial::OnCreated() {
    SetFinger(KOZ_Tutorials::FingerManager::GetAvaliableFinger());
    tutorialBase->SetFinger(GetFinger());
}

void MusicVideoTutorial::ClickToCreateButton(Ref<Transform> button) {
    tutorialBase->steps = {CreateClickStep(button, 0.5f)};
    tutorialBase->Init();
}

void MusicVideoTutorial::SetPositions(Ref<UIBase> firstDoll, Ref<UIBase> secondDoll, Ref<UIBase> instrument,
                                      Ref<UIBase> firstItem, Ref<UIBase> secondItem) {
    firstTutorialDoll = firstDoll;
    secondTutorialDoll = secondDoll;
    firstInstrument = instrument;
    firstOtherItem = firstItem;
    secondOtherItem = secondItem;
    Check();
}

void MusicVideoTutorial::Check() {
    if (!firstTutorialDoll || !secondTutorialDoll || !firstInstrument || !firstOtherItem || !secondOtherItem)
        return;
    secondTutorialDoll->SetOnScene(true);
    secondOtherItem->SetOnScene(true);
    dollSlot->HideInTutorial(true);
    scrollView->SetEnabled(false);
    clipElements.clear();
    clipDoll.clear();
    steps = MakeSteps();
    Init();
    UnBlockToogle(Category::Dolls);
}

std::vector<::Game::Tutorial::Step> MusicVideoTutorial::MakeSteps() const {
    const auto tap = [](Ref<Transform> point, float delay) { return CreateClickStep(point, delay, true); };
    const auto place = [](const Ref<UIBase>& cell, Ref<Transform> to) {
        return CreateDragStep(cell->transform, to, 0.2f, 1.5f);
    };
    return {
        tap(dollType, 0.3f),
        place(firstTutorialDoll, firstPutDollPosition),
        place(secondTutorialDoll, secondPutDollPosition),
        tap(instrumentType, 0.1f),
        place(firstInstrument, instrumentPosition),
        tap(otherType, 0.1f),
        place(firstOtherItem, firstOtherItemPosition),
        place(secondOtherItem, secondOtherItemPosition),
        tap(recordButton, 0.3f),
        tap(firstOtherItemPosition, 0.8f),
        tap(secondOtherItemPosition, 0.1f),
        CreateDragStep(firstPutDollPosition, instrumentPosition, 0.2f, 1),
        tap(secondPutDollPosition, 0.3f),
        tap(animationButton->Children().at(shownDance)->transform, 0.5f),
        CreateDragStep(secondPutDollPosition, movePosition, 0.1f, 1),
        tap(finishRecord, 0.5f),
        CreateClickStep(playButton, 0.2f, true, KOZ_Tutorials::FingerAnimations::Point_Down),
        CreateClickStep(confirmClear, 0.1f),
    };
}

void MusicVideoTutorial::ResetStates() {
    steps.clear();
    firstTutorialDoll = secondTutorialDoll = firstInstrument = firstOtherItem = secondOtherItem = nullptr;
}

bool MusicVideoTutorial::Awaits(Category category) const {
    return (category == Category::Dolls && IsAt(Lesson::chooseDolls)) ||
           (category == Category::Elements && IsAt(Lesson::chooseInstruments)) ||
           (category == Category::Light && IsAt(Lesson::chooseLights));
}

void MusicVideoTutorial::CheckCategoryInTutorial(Category category) {
    if (Awaits(category)) NextStep();
}

void MusicVideoTutorial::CompleteStep(int index) {
    if (!IsAt(index) || steps.empty()) return;
    if (index == Lesson::watch) { // the hint goes now, the step ends with the clip
        Stop();
        scrollView->SetEnabled(true);
        return;
    }
    if (index == Lesson::chooseDance)
        steps[Lesson::moveDoll].Point = clipDoll.at(1).action->object->Find("Middle")->transform;
    if (index == Lesson::switchFirstLight) UnBlockElement(Lesson::secondLight);
    NextStep();
    if (!IsAt(Lesson::watch)) return;
    ::Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_51");
    for (const auto& toggle : toggles) toggle->Enadled(true);
}

void MusicVideoTutorial::FinishState() {
    if (IsAt(Lesson::placeSecondDoll)) UnBlockToogle(Category::Elements);
    if (IsAt(Lesson::placeInstrument)) UnBlockToogle(Category::Light);
}

void MusicVideoTutorial::UnBlockToogle(Category category) {
    for (const auto& toggle : toggles) toggle->Enadled(toggle->ItemCategory() == category);
}

void MusicVideoTutorial::UnBlockDoll() {
    if (!IsAt(Lesson::placeSecondDoll)) return; // afterwards she stands on the stage
    secondTutorialDoll->SetOnScene(false);
    dollSlot->HideInTutorial(false);
}

void MusicVideoTutorial::BlockTaps(int id, bool blocks) {
    for (const auto& element : clipElements)
        if (element.action && element.Id == id) element.BlockTap(blocks);
}

void MusicVideoTutorial::BlockDoll(Character character, bool blocks) {
    for (const auto& doll : clipDoll)
        if (doll.action && doll.Character == character) doll.BlockAction(blocks);
}

} // namespace RurerEdar::MusicVideo
