/*
 * Slides panels for two modes, painting and stickers. Each mode first calls HidePanel on all three
 * and then shows its own, in that order, or its own would be hidden again.
 */
#include "minigames/drawing_art/free_painting/choice/UIController.h"

namespace FreePainting {

COMPONENT(UIController, Component, ShowPanel, HideAllPanels, ShowPaintingMechanics, ShowStickersMechanics)

void UIController::ShowPanel(int index) {
    if (index >= 0 && index < std::ssize(Panels())) Panels()[size_t(index)]->ShowPanel();
}

void UIController::HideAllPanels() {
    for (const auto& panel : Panels()) panel->HidePanel();
}

void UIController::ShowPaintingMechanics() {
    HideAllPanels();
    sizePanel->ShowPanel();
    colorPanel->ShowPanel();
}

void UIController::ShowStickersMechanics() {
    HideAllPanels();
    stickersPanel->ShowPanel();
}

} // namespace FreePainting
