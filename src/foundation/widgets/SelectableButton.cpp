#include "foundation/widgets/SelectableButton.h"

namespace UISelect {

COMPONENT(SelectedHighlight, Component, SetSelected)

void SelectedHighlight::SetSelected(bool value) {
    selected = value;
    if (highlightImage) highlightImage->SetColor(selected ? selectedColor : notSelectedColor);
    if (shadow) shadow->SetEnabled(selected);
    if (outline) outline->SetEnabled(selected);
}

} // namespace UISelect

namespace Game::Scripts::Common {

COMPONENT(SelectableButton, Component, Click, ClickWithoutNotify)

void SelectableButton::React(SelectableButton& clickedButton, bool notify) {
    if (clickedButton.groupID != groupID) return;
    const bool isClicked = this == &clickedButton;
    selectedHighlight->SetSelected(isClicked);
    if (isClicked && notify) OnClick();
}

} // namespace Game::Scripts::Common
