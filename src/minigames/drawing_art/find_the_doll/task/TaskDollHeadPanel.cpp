#include "minigames/drawing_art/find_the_doll/task/TaskDollHeadPanel.h"

namespace ArtClub::FindTheDoll {

COMPONENT(TaskDollHeadPanel, Component)

constexpr float headPause = 0.2f; // s before and after each head

void TaskDollHeadPanel::CreateHeads(int count) {
    for (; count > 0; --count) heads.push_back(Engine::Copy(*head, parent.Get()));
}

Steps TaskDollHeadPanel::ShowHeads(std::vector<Looks> skins) {
    panelMover->ShowPanel();
    soundHandler->PanelMove();
    co_await Seconds(headPause);
    for (size_t i = 0; i < skins.size(); ++i) {
        heads.at(i)->SetHead(*skins[i]);
        soundHandler->FaceInPanel();
        co_await Seconds(headPause);
    }
    ActivateTimer.Raise();
}

void TaskDollHeadPanel::OnClicked(DollClickHandler& doll) {
    const auto hers = std::ranges::find(heads, doll.ID(), &UIHead::ID);
    if (hers == heads.end()) return;
    doll.Select();
    content->OnCameraScaleTo(doll.transform->Position().x, doll.transform->Position().y);
    (*hers)->Finded();
    if (std::ranges::all_of(heads, &UIHead::IsFinded)) Complete.Raise();
}

void TaskDollHeadPanel::ResetState() {
    for (const auto& shown : heads) Engine::Destroy(shown->object);
    heads.clear();
    soundHandler->PanelMove();
    panelMover->HidePanel();
}

} // namespace ArtClub::FindTheDoll
