/*
 * Dresses a doll in a whole record at once through a SkinSetter that it keeps between calls. The
 * setter is made anew when the character changes, since its catalogue belongs to the character.
 */
#include "characters/looks/SkinVariantSetter.h"

#include "characters/dolls/CharacterConfig.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkinVariantSetter, Component)

void SkinVariantSetter::SetSkinVariant(CharactersModule::Character newCharacter,
                                       std::shared_ptr<CharactersModule::CharacterSkin> newSkin,
                                       const std::vector<std::string>& extra) {
    skin = std::move(newSkin);
    // Comes before emplace, which destroys the old setter and with it the list of what was
    // borrowed.
    if (setter) setter->ReleaseAllSkins();
    if (!setter || newCharacter != character)
        setter.emplace(Get<Engine::SkeletonPlayer>(),
                       CharactersSkeletonDataAssetLoader::GetSkinsCatalog(newCharacter));
    character = newCharacter;
    for (const SkinSlot& slot : skin->SkinSlots())
        if (slot.SkinName != "null") setter->SetSkin(slot.SkinName);
    // Set after the record's slots, so that these cover them.
    for (const std::string& name : extra) setter->SetSkin(name);
    setter->ApplySkin();
}

} // namespace Game::Scripts::CharactersModule
