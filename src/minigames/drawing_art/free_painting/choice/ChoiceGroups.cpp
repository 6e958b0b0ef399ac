/*
 * Keeps one current tool, colour and size for the next stroke. An item's ActionIfAllowed raises
 * its event, the shown group hears it in Select, and Mark leaves that item alone marked in the
 * list. The static current value changes only when the list holds the item.
 */
#include "minigames/drawing_art/free_painting/choice/ChoiceGroups.h"

#include "foundation/sounds/PlayEffect.h"

namespace FreePainting {

COMPONENT(InstrumentController, Component, PutDown, TakeUp, Beckon)
COMPONENT(ColorController, Component)
COMPONENT(SizeController, Component)

/// Marks the chosen one alone; false when it is not among them.
template <class Item> static bool Mark(const std::vector<Ref<Item>>& items, const Ref<Item>& chosen) {
    for (const Ref<Item>& item : items) item == chosen ? item->SetItemSelected() : item->SetItemDeselected();
    return std::find(items.begin(), items.end(), chosen) != items.end();
}

void InstrumentController::Select(Ref<PaintingInstrumentCreator> chosen) {
    // PutDown passes an empty reference: nothing stays marked, yet the current tool survives for
    // TakeUp.
    if (Mark(list_InstrumentUsableItem, chosen)) currentPaintingInstrumentCreator = chosen;
}

void InstrumentController::Beckon() {
    hop.Play(currentPaintingInstrumentCreator->transform);
    PlayEffect("SFX_color_palette_tap");
}

void ColorController::Select(Ref<ColorUsableItem> chosen) {
    if (Mark(list_ColorUsableItem, chosen)) currentColor = chosen->color;
}

void SizeController::Select(Ref<SizeUsableItem> chosen) {
    if (Mark(list_SizeUsableItem, chosen)) currentSize = chosen->size;
}

} // namespace FreePainting
