/*
 * Registers the components of the characters part with the engine. Each list stands in the
 * namespace of its classes and names its own function first, then the classes; RegisterCharacters
 * calls all these functions. A class that is in no list, or a list that is not called, is not
 * registered from here.
 */
#include "engine/objects/Class.h"

namespace Game::Scripts::CharactersModule {
COMPONENT_LIST(RegisterDolls, CompositeConfig, ScriptableCompositeSkin, SkinData, Catalog, SkinsDataForClub,
               LocationSkinSetter, SkinVariantSetter, SkeletonAnimationInitializer, Fliper, SkinController,
               SkinControllerInitializer, SkinIcon, ChangeAvatarVisualComponent, DollSheet,
               MasterCharacterPurchasedItem, CharacterContentItem, MasterBuyComponent, MastersBackground,
               CharacterSpriteConfig)
COMPONENT_LIST(RegisterLooks, DefaulfSkins, ShadowDisabler, MemoryCleaner)
} // namespace Game::Scripts::CharactersModule
namespace Game::Scripts {
COMPONENT_LIST(RegisterStart, Loading)
}
namespace FittingScene {
COMPONENT_LIST(RegisterFitting, SkinItemButton, FittingAniamtions, GlassPane, UnsuitableSkinData,
               BackgroundHandler, FittingManager)
}
namespace Controllers {
COMPONENT_LIST(RegisterCategories, CategoryButton)
}

namespace Location {
COMPONENT_LIST(RegisterCreator, CreatePersonController)
}
namespace Game::Characters_UI::Scripts {
COMPONENT_LIST(RegisterPanelParts, CharacterKiller, ShowHideButton)
}
// Outside any namespace, since ItemData is a global class.
COMPONENT_LIST(RegisterDressing, ItemData, AvatarName)

void RegisterCharacters() {
    // A new list needs its call here, under its full name.
    Game::Scripts::CharactersModule::RegisterDolls();
    Game::Scripts::CharactersModule::RegisterLooks();
    Game::Scripts::RegisterStart();
    FittingScene::RegisterFitting();
    Controllers::RegisterCategories();
    Location::RegisterCreator();
    Game::Characters_UI::Scripts::RegisterPanelParts();
    RegisterDressing();
}
