#include "metagame/tutorials/NewDollLesson.h"

#include "engine/device/Preferences.h"
#include "framework/scenes/SceneLoader.h"

namespace Game::Tutorial {

COMPONENT(NewDollLesson, TutorialBase)

constexpr float drag = 2, rest = 0.4f; // s
constexpr float untilAtRest = 2.2f; // s: the panel comes up, its list goes on to her card, and she rejoices
constexpr float otherLessons = 1;   // s in which those of the club begin

void NewDollLesson::OnCreated() {
    ui = Get<Characters_UI::Scripts::CharactersUI>();
    ui->CreateDollHandler->OnInvited.Add(this, &NewDollLesson::Invite);
}

void NewDollLesson::OnStarted() {
    if (IsTutorialActive()) CallAfter(otherLessons, &NewDollLesson::InviteWhoWaits);
}

/// Under which the new doll of this club is remembered. Others have been put away on purpose.
std::string NewDollLesson::WaitingKey() const { return key + KOZ::SceneLoader::GetCurrentSceneName(); }

void NewDollLesson::InviteWhoWaits() {
    if (ui->CharactersPanel->IsLocked || ui->CreateDollHandler->create->object->IsActive()) return;
    const auto newest = ui->LoadDollManager->NewestOwnCard();
    const bool isMade = newest && newest->Character == Scripts::CharactersModule::Character::Avatar;
    if (!isMade || newest->CharacterSkinID != Engine::Preferences::GetInt(WaitingKey(), -1)) return;
    ui->CharactersPanel->ShowPanel();
    Invite(*newest);
}

bool NewDollLesson::MayShow() const {
    const auto& panel = *ui->CharactersPanel;
    return !panel.IsHidden() && !panel.IsLocked && !ui->CreateDollHandler->create->object->IsActive();
}

void NewDollLesson::Invite(Card& newcomer) {
    if (InStep() || !IsTutorialActive() || !MayShow()) return;
    card = &newcomer;
    steps = {CreateDragStep(card->transform, card->object->Find("Out")->transform, untilAtRest, drag)
                 .Saying("lesson_bring_doll")};
    steps[0].TimeToRest = rest;
    HoldPanel(true);
    Engine::Preferences::SetInt(WaitingKey(), card->CharacterSkinID);
    Init();
    card->GoWith(GetFinger()->transform);
}

void NewDollLesson::Hop(Ref<Transform> wanted) {
    TutorialBase::Hop(std::move(wanted));
    card->Rejoice();
}

void NewDollLesson::HoldPanel(bool hold) {
    ui->CharactersPanel->IsLocked = hold;
    if (hold) {
        buttons.Lock(*ui->object);
        buttons.Unlock(*ui->object->Find("Back"));
        buttons.Unlock(*card->object);
    } else {
        buttons.UnlockAll();
    }
    if (card) card->SetEnabled(!hold); // a tap on it would offer to remove her
}

void NewDollLesson::OnFrame() {
    if (!InStep() || (card && card->object->IsActive())) return;
    HoldPanel(false);
    if (!card) return Stop();
    Finish();                         // she is in the club
    ui->CharactersPanel->HidePanel(); // which can now be seen
}

} // namespace Game::Tutorial
