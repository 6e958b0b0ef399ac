/*
 * Registers the items to choose from and tints a colour item's image.
 */
#include "minigames/drawing_art/free_painting/choice/UsableItems.h"

#include "engine/ui/Image.h"

namespace FreePainting {

COMPONENT(UsableItem, Component, SetEnable, ActionIfAllowed)
COMPONENT(ColorUsableItem, UsableItem)
COMPONENT(SizeUsableItem, UsableItem)
COMPONENT(PaintingInstrumentCreator, UsableItem)

void ColorUsableItem::OnCreated() {
    // Finds "ImageSelected", which marking needs; an override that skips this call leaves it
    // unset.
    UsableItem::OnCreated();
    object->FindBelow("ImageWithColor")->Get<Engine::Image>()->color = color;
}

} // namespace FreePainting
