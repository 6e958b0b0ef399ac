#include "location/core/panel/ChangeDoll.h"

#include "characters/looks/SkinController.h"

namespace Game::BottomPanel {

using Location::ModifiedCharactersFactory, Location::PersonageController;

COMPONENT(ChangeDoll, Component, LeftButton, RightButton, Focus)

void ChangeDoll::OnStarted() {
    ModifiedCharactersFactory::OnCharacterCreated.Add(this,
                                                      [this](PersonageController& doll) { Choose(&doll); });
    ModifiedCharactersFactory::OnCharacterRemoved.Add(this, [this](PersonageController&) { Choose(); });
    Choose();
}

void ChangeDoll::Choose(const PersonageController* doll) {
    dolls = modifiedCharactersFactory->ActiveDollsInLocation();
    const auto found = std::ranges::find(dolls, doll, &Ref<PersonageController>::Get);
    index = found == dolls.end() ? std::max(0, int(dolls.size()) - 1) : int(found - dolls.begin());
    Show();
}

void ChangeDoll::Step(int by) {
    if (dolls.empty()) return;
    const int count = int(dolls.size());
    index = (index + by + count) % count;
    dollChanged.Raise(*dolls[index]);
    Show();
}

/// She may have put on something else.
void ChangeDoll::OnFrame() {
    if (!dolls.empty() && dolls[index]->skinsController->GetSkin() != drawn) Show();
}

void ChangeDoll::Show() {
    visualText->SetText(Text(dolls.empty() ? 0 : index + 1, "/", dolls.size()));
    nobody->SetActive(dolls.empty());
    if (dolls.empty()) return avatarVisual->DefaultVisual();
    const auto& looks = *dolls[index]->skinsController;
    drawn = looks.GetSkin();
    avatarVisual->SetParams(dolls[index]->characterType, looks.Skin());
}

} // namespace Game::BottomPanel
