#include "foundation/spare/widgets/checks/Examples.h"

namespace Additions::RetractableUI::Checks {

COMPONENT(ExampleItem, Component)
COMPONENT(ExampleItemPanel, CheckPanel, Init)
COMPONENT(ExampleBoxButton, CheckBoxButton, SampleMethod)
COMPONENT(ExampleCheckBoxButtonPanel, CheckBoxButtonPanel)

std::vector<Ref<Engine::Sprite>> ExampleItemPanel::GetIcon() const {
    std::vector<Ref<Engine::Sprite>> icons;
    for (const Ref<ExampleItem>& item : exampleItems) icons.push_back(item->SpriteRenderer()->sprite);
    return icons;
}

void ExampleItemPanel::GetItemFromIndex(int index) {
    const Ref<Engine::Sprite> sprite = exampleItems.at(size_t(index))->SpriteRenderer()->sprite;
    Log::Message(sprite ? sprite->Describe() : "no sprite");
}

void ExampleCheckBoxButtonPanel::OnStarted() {
    Init(boxButtons);
    DefaultSelectedButton(0);
}

void ExampleCheckBoxButtonPanel::Answer(CheckBoxButton& button) {
    if (auto* example = dynamic_cast<ExampleBoxButton*>(&button)) example->SampleMethod();
}

} // namespace Additions::RetractableUI::Checks
