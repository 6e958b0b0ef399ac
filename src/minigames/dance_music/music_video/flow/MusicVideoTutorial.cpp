#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

#include "metagame/finger_hints/FingerManager.h"

namespace RurerEdar::MusicVideo {

COMPONENT(MusicVideoTutorial, ::Game::Tutorial::TutorialBase, CompleteStep, CompleteRecordStep, FinalStep)

constexpr size_t shownDance = 3;       // among the dances' buttons
constexpr float restAtGoal = 0.5f;     // s for which the hand shows where a drag ends
constexpr float shadeOnRecord = 0.25f; // of the usual one: the show is to be seen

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
    const auto drag = [](Ref<Transform> from, Ref<Transform> to, float delay, float time) {
        auto step = CreateDragStep(from, to, delay, time);
        step.TimeToRest = restAtGoal;
        return step;
    };
    const auto place = [&](const Ref<UIBase>& cell, Ref<Transform> to) {
        return drag(cell->transform, to, 0.2f, 1.5f).Saying("variduv_46");
    };
    const auto thing = [&](int id) -> Ref<Transform> {
        const auto found = std::ranges::find(clipElements, id, &ClipElement::Id);
        return found == clipElements.end() ? nullptr : found->action->transform;
    };
    const auto doll = [&](Character character) -> Ref<Transform> {
        const auto found = std::ranges::find(clipDoll, character, &ClipDoll::Character);
        return found == clipDoll.end() ? nullptr : found->action->object->Find("Middle")->transform;
    };
    return {
        tap(dollType, 0.3f).Saying("who_dances"),
        place(firstTutorialDoll, firstPutDollPosition),
        place(secondTutorialDoll, secondPutDollPosition),
        tap(instrumentType, 0.1f).Saying("video_music"),
        place(firstInstrument, instrumentPosition),
        tap(otherType, 0.1f).Saying("video_lights"),
        place(firstOtherItem, firstOtherItemPosition),
        place(secondOtherItem, secondOtherItemPosition),
        tap(recordButton, 0.3f).Saying("variduv_47"),
        tap(thing(Lesson::firstLight), 0.8f).Saying("variduv_49"),
        tap(thing(Lesson::secondLight), 0.1f).Saying("video_other_light"),
        drag(doll(Lesson::firstDoll), thing(Lesson::instrument), 0.2f, 1).Saying("video_drums"),
        tap(doll(Lesson::secondDoll), 0.3f).Saying("video_dancer"),
        tap(animationButton->Children().at(shownDance)->transform, 0.5f).Saying("variduv_48"),
        drag(doll(Lesson::secondDoll), movePosition, 0.1f, 1).Saying("video_move"),
        tap(finishRecord, 0.5f).Saying("variduv_50"),
        CreateClickStep(playButton, 0.2f, true, KOZ_Tutorials::FingerAnimations::Point_Down)
            .Saying("variduv_51"),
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
    if (index == Lesson::switchFirstLight) UnBlockElement(Lesson::secondLight);
    NextStep();
    if (!IsAt(Lesson::watch)) return;
    for (const auto& toggle : toggles) toggle->Enadled(true);
}

void MusicVideoTutorial::StartStepAction(Ref<Transform> point) {
    const bool isRecorded =
        CurrentStepIndex() > Lesson::record && CurrentStepIndex() <= Lesson::finishRecording;
    fadeTutorial->Show(point, isRecorded ? shadeOnRecord : 1);
}

void MusicVideoTutorial::Hop(Ref<Transform> wanted) {
    if (const auto element = wanted->Get<ElementAction>()) return element->Hop();
    if (const auto doll = wanted->Get<DollAction>()) return doll->Bob();
    TutorialBase::Hop(wanted);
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

void MusicVideoTutorial::ShowRecordButton() {
    steps = MakeSteps();
    recordPanel->ShowPanel();
}

void MusicVideoTutorial::BlockTaps(int id, bool blocks) {
    for (const auto& element : clipElements)
        if (element.action && element.Id == id) element.BlockTap(blocks);
}

void MusicVideoTutorial::BlockDoll(Character character, bool blocks) {
    for (const auto& doll : clipDoll) {
        if (!doll.action || doll.Character != character) continue;
        doll.BlockAction(blocks);
        doll.action->StandInFront(!blocks); // the other one has to stay, and could never be led away from her
    }
}

} // namespace RurerEdar::MusicVideo
