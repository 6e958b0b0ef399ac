#include "location/life/talk/Dialog.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

using Talk = StartPersonagePersonageDialog;

constexpr int shortestPhrase = 1, longestPhrase = 2; // s
constexpr float closingStep = 1;                     // s
constexpr double newsAfter = 20;                     // s

static void StandStill(PersonageController& doll) {
    doll.animationController->SetIdleAnimation(PersonagePosition::STAY);
}

static void Face(PersonageController& doll, const PersonageController& other) {
    doll.KillAllMovements();
    doll.EnableObstaclesDetectionCollider(true); // who passes goes round her
    StandStill(doll);
    doll.movementController->Rotate(other.transform->Position());
    doll.OnStartDialog();
}

static void WalkOn(PersonageController& doll) {
    doll.wishController->StartWish(); // her cloud goes with it
    doll.WalkAbout();
}

Talk::StartPersonagePersonageDialog(PersonageController& partner, PersonageController& starter,
                                    EmojiDialogueData& dialog)
    : partner(&partner), starter(&starter), dialog(&dialog) {
    InitAndFillListOfDialogs();
}

void Talk::InitAndFillListOfDialogs() {
    listOfFuncts.push_back([this] { return Start(); });
    for (int phrase = 0; phrase < dialog->PhrasesCount(); ++phrase)
        listOfFuncts.push_back([this, phrase] { return TalkPlayer(phrase); });
    listOfFuncts.push_back([this] { return FinishFirstPersonage(); });
    listOfFuncts.push_back([this] { return FinishSecondPersonage(); });
    listOfFuncts.push_back([this] { return EnableMainColliders(); });
    listOfFuncts.push_back([this] { return StartCheckActivities(); });
}

float Talk::Start() {
    Face(*partner, *starter);
    Face(*starter, *partner);
    return 0;
}

float Talk::TalkPlayer(int phrase) {
    const bool startersTurn = phrase % 2 == 0;
    PersonageController& speaker = startersTurn ? *starter : *partner;
    PersonageController& listener = startersTurn ? *partner : *starter;
    speaker.animationController->PropsOneAnimation(ActionsTypes::TALKING, 0, true);
    listener.wishController->HideWishCloud();
    speaker.wishController->ShowEmoji(dialog->GetDialoguePhrase(phrase).Phrase);
    StandStill(listener);
    return float(Random::IntIncluding(shortestPhrase, longestPhrase));
}

float Talk::FinishFirstPersonage() {
    StandStill(*partner);
    StandStill(*starter);
    WalkOn(*partner);
    return closingStep;
}

float Talk::FinishSecondPersonage() {
    WalkOn(*starter);
    return closingStep;
}

float Talk::EnableMainColliders() {
    partner->EnableMainCollider(true);
    starter->EnableMainCollider(true);
    return closingStep;
}

float Talk::StartCheckActivities() {
    for (const auto& doll : {partner, starter}) {
        doll->StartCheckActivities(true);
        doll->OnEndDialog();
        doll->hasNewsFrom = Engine::Time::Now() + newsAfter;
    }
    return closingStep;
}

} // namespace Location
