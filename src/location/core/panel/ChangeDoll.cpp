#include "location/core/panel/ChangeDoll.h"

#include "characters/looks/SkinController.h"

namespace Game::BottomPanel {

using Location::ModifiedCharactersFactory, Location::PersonageController;

COMPONENT(ChangeDoll, Component, LeftButton, RightButton, Focus)

void ChangeDoll::OnShown() {
    const auto refresh = [this](PersonageController&) { ShowNewest(); };
    ModifiedCharactersFactory::OnCharacterCreated.Add(&links, refresh);
    ModifiedCharactersFactory::OnCharacterRemoved.Add(&links, refresh);
    ShowNewest();
}

void ChangeDoll::ShowNewest() {
    dolls = modifiedCharactersFactory->ActiveDollsInLocation();
    index = std::max(0, int(dolls.size()) - 1);
    Show();
}

void ChangeDoll::Step(int by) {
    if (dolls.empty()) return;
    const int count = int(dolls.size());
    index = (index + by + count) % count;
    dollChanged.Raise(*dolls[index]);
    Show();
}

void ChangeDoll::Show() {
    visualText->SetText(Text(dolls.empty() ? 0 : index + 1, "/", dolls.size()));
    nobody->SetActive(dolls.empty());
    if (dolls.empty()) return avatarVisual->DefaultVisual();
    avatarVisual->SetParams(dolls[index]->characterType, dolls[index]->skinsController->Skin());
}

} // namespace Game::BottomPanel
