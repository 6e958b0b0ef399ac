#include "engine/objects/Class.h"

namespace Location {

COMPONENT_LIST(RegisterHeldItems, HeldItem, DrinkActivity, FoodActivity, FoodManyActivity,
               BackgroundItemActivity, BookActivity, SlidingActivity)
COMPONENT_LIST(RegisterShelves, ItemPosition, SlotHolder, ShelfItemsHolderController, CupboardController,
               ShelfItemsHolderTaker, CupboardTaker, ShelfItem, ItemShelfActivity, ItemCupboardActivity,
               RewardActivity, SwappingDoor, ShelfDoorActivity, SimpleDoorActivity)
COMPONENT_LIST(RegisterSwitches, SwitchActivity, TapableActivity, LampSpriteChanger, LigthClick, ShadowHider,
               UICameraFollow, TVController, TVActivity, SpeakersSound, SpeakerActivity, StageActivity)
COMPONENT_LIST(RegisterFurniture, SurfaceSortOrder, SurfaceTaker, MirrorTaker, TrashController, TrashActivity,
               TrashTaker, AItemPlayable, HillController, WoodenSportInventarController)
COMPONENT_LIST(RegisterWaters, WaterPropertyBlockSetter, WaterArea, WaterMaterialSwitcher, LegOpacity)
COMPONENT_LIST(RegisterOutfits, OutfitVariantGetter, OutfitVariantController, OutfitVariantActivity)
COMPONENT_LIST(RegisterThingSounds, PlayableSound, PlayableSoundsController, FadePlayingSound,
               PanelButtonClickSound, BackButtonClickSound, ThingSound, LightSounds)

/// What every club has.
void RegisterClubThings() {
    RegisterHeldItems();
    RegisterShelves();
    RegisterSwitches();
    RegisterFurniture();
    RegisterWaters();
    RegisterOutfits();
    RegisterThingSounds();
}

} // namespace Location
