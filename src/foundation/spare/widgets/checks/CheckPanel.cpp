#include "foundation/spare/widgets/checks/CheckPanel.h"

namespace Additions::RetractableUI::Checks {

COMPONENT(CheckBox, Component, Click, SetItemColor)
COMPONENT(CheckPanel, RetractablePanel, SpawnBox, SetDefaultSelected, ShakeContent)

void CheckBox::Init(Ref<Engine::Sprite> sprite, int place) {
    item->SetSprite(sprite);
    index = place;
}

void CheckPanel::OnCreated() {
    defaultBox = Resources::Load<Engine::Sprite>(defaultBoxPath);
    selectBox = Resources::Load<Engine::Sprite>(selectBoxPath);
    boxTemplate = Resources::Load<CheckBox>(checkBoxPath);
}

void CheckPanel::OnStarted() {
    if (autoInitialization) SpawnBox();
}

void CheckPanel::SpawnBox() {
    if (!boxTemplate) return Log::Error(Text(object->Path(), ": no check box \"", checkBoxPath, '"'));
    int index = 0;
    for (const Ref<Engine::Sprite>& icon : GetIcon()) {
        const Ref<CheckBox> box = Engine::Copy(*boxTemplate, content.Get());
        box->Init(icon, index++);
        box->OnCkick.Add(this, &CheckPanel::SelectBox);
        boxes.push_back(box);
    }
}

void CheckPanel::SelectBox(CheckBox& checkBox) {
    if (currentCheck) currentCheck->SetImage(defaultBox);
    GetItemFromIndex(checkBox.Index());
    GetItemFromBox(checkBox);
    checkBox.SetImage(selectBox);
    currentCheck = &checkBox;
}

void CheckPanel::SetDefaultSelected(int index) {
    if (index >= 0 && index < int(boxes.size())) return SelectBox(*boxes[size_t(index)]);
    if (!boxes.empty()) SelectBox(*boxes.front());
    Log::Message("Выход за пределы листа");
}

} // namespace Additions::RetractableUI::Checks
