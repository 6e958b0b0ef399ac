#include "engine/objects/Class.h"

namespace Game::Scripts::CharactersModule {
COMPONENT_LIST(RegisterDolls, CompositeConfig, ScriptableCompositeSkin, SkinData, Catalog, SkinsDataForClub,
               LocationSkinSetter, SkinVariantSetter, SkeletonAnimationInitializer, Fliper, SkinController,
               SkinControllerInitializer, SkinIcon, ChangeAvatarVisualComponent, DollSheet,
               MasterCharacterPurchasedItem, CharacterContentItem, MasterBuyComponent, MastersBackground)
}
namespace Game::Scripts {
COMPONENT_LIST(RegisterStart, Loading)
}
namespace FittingScene {
COMPONENT_LIST(RegisterThings, SkinItemButton)
}
namespace Controllers {
COMPONENT_LIST(RegisterCategories, CategoryButton)
}

void RegisterCharacters() {
    Game::Scripts::CharactersModule::RegisterDolls();
    Game::Scripts::RegisterStart();
    FittingScene::RegisterThings();
    Controllers::RegisterCategories();
}
