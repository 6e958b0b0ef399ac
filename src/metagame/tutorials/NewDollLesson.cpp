#include "metagame/tutorials/NewDollLesson.h"

namespace Game::Tutorial {

COMPONENT(NewDollLesson, TutorialBase)

constexpr float drag = 1.2f; // s

void NewDollLesson::OnCreated() {
    ui = Get<Characters_UI::Scripts::CharactersUI>();
    ui->CreateDollHandler->OnInvited.Add(this, &NewDollLesson::Invite);
}

bool NewDollLesson::MayShow() const {
    const auto& panel = *ui->CharactersPanel;
    return !panel.IsHidden() && !panel.IsLocked && !ui->CreateDollHandler->create->object->IsActive();
}

void NewDollLesson::Invite(Card& newcomer) {
    if (InStep() || !IsTutorialActive() || !MayShow()) return;
    card = &newcomer;
    steps = {CreateDragStep(card->transform, card->object->Find("Out")->transform, 0, drag)
                 .Saying("lesson_bring_doll")};
    Init();
}

void NewDollLesson::OnFrame() {
    if (!InStep()) return;
    if (card && !card->object->IsActive()) {
        Finish();                         // she is in the club
        ui->CharactersPanel->HidePanel(); // which can now be seen
    } else if (!card || !MayShow()) {
        Stop();
    }
}

} // namespace Game::Tutorial
