#include "minigames/drawing_art/poster/flow/AssemblyPosterMissions.h"

#include "metagame/tutorials/VainTaps.h"

namespace Game::Poster {

using Scripts::Components::ConfirmButton;

COMPONENT(AssemblyPosterMissions, Additions::Missions::MissionBase)

void AssemblyPosterMissions::Mission() {
    VoicePlayer::PlayVoiceAsSolo("variduv_71");
    categoryPanel->SetEnabled(true);
    itemsPanel->Show();
    itemsPanel->SwitchCategory(PosterElementType::Background);
    diamondPanel->SetActive(true);
    poster->OnElementsAreEnough.Add(confirmButton.Get(), &ConfirmButton::Show);
    poster->OnElementsAreNotEnough.Add(confirmButton.Get(), &ConfirmButton::Hide);
    poster->Show();
    confirmButton->OnClick().Add(this, &AssemblyPosterMissions::CompleteAssembly);
    hint->Choose = [this] { return ChooseHint(); };
    const auto fingers = poster->Get<Additions::Utils::MultiTouchController>();
    for (const auto& one : {hint, confirmButton->GetBelow<IdleHint>(true)}) {
        Tutorial::IgnoreTouchesOfNothing(*one);
        // Two scale from anywhere, and who lets go has played.
        fingers->OnChanged.Add(one.Get(), &IdleHint::Restart);
    }
}

IdleHint::Move AssemblyPosterMissions::ChooseHint() const {
    const Ref<ContentButton> next = itemsPanel->NextButton();
    if (!next || poster->IsEnough()) return {};
    const bool isDone = next->posterElementType == PosterElementType::Background && poster->HasBackground();
    return {isDone ? stickersTab : next->transform};
}

void AssemblyPosterMissions::CompleteAssembly() {
    confirmButton->OnClick().Remove(this, &AssemblyPosterMissions::CompleteAssembly);
    poster->OnElementsAreEnough.Remove(confirmButton.Get(), &ConfirmButton::Show);
    poster->OnElementsAreNotEnough.Remove(confirmButton.Get(), &ConfirmButton::Hide);
    confirmButton->Hide();
    poster->Finish();
    End();
}

} // namespace Game::Poster
