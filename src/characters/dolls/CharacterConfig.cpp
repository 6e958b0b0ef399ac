/*
 * Answers what belongs to a doll out of one settings asset, and puts together two first looks from
 * fixed skin names. The lookups for skeleton, skin and catalogue go through `Find`, which searches
 * the list that `Config` loads. Static holders keep the loaded config and skeletons alive between
 * calls.
 */
#include "characters/dolls/CharacterConfig.h"

#include <unordered_set>

namespace Game::Scripts::CharactersModule {

SETTINGS(CompositeConfig, SettingsAsset)
SETTINGS(ScriptableCompositeSkin, SettingsAsset)

using Loader = CharactersSkeletonDataAssetLoader;

void CharacterConfig::SetData(CharactersModule::CharacterType characterType,
                              CharactersModule::Character character, ::LocationType locationType,
                              std::string skeletonDataAssetPath,
                              const CharactersModule::CharacterSkin& characterSkin) {
    CharacterType = characterType;
    Character = character;
    LocationType = locationType;
    SkeletonDataAssetPath = std::move(skeletonDataAssetPath);
    skin = characterSkin;
}

const CompositeConfig& Loader::Config() {
    static Ref<CompositeConfig> kept; // so that the store never drops it
    // Asked for at each call. The reference that is returned points into what `kept` holds, so a
    // local holder would not do.
    kept = Resources::Load<CompositeConfig>(COMPOSITE_CONFIG_PATH);
    return *kept;
}

// Gives the first entry with that id, as a reference into the config. It throws instead of giving
// nothing, so callers use the result without a test.
const CharacterConfig& Loader::Find(Character character) {
    for (const CharacterConfig& config : Config().CharacterConfigs)
        if (config.Character == character) return config;
    throw std::invalid_argument(Text("nothing is known of the doll ", Engine::EnumName(character)));
}

Ref<Engine::SkeletonData> Loader::LoadSkeletonDataAsset(Character character) {
    // A set, so asking for the same doll again adds no second entry. It is never emptied, which is
    // what keeps the skeletons loaded.
    static std::unordered_set<Ref<Engine::SkeletonData>> kept;
    Ref<Engine::SkeletonData> data =
        Resources::Load<Engine::SkeletonData>(Find(character).SkeletonDataAssetPath);
    // A skeleton that could not be loaded is not kept; the caller gets the empty reference and has
    // to deal with it.
    if (data) kept.insert(data);
    return data;
}

std::shared_ptr<CharacterSkin> Loader::GetInitialSkin(Character character) {
    return Find(character).CharacterSkin();
}

Ref<Catalog> Loader::GetSkinsCatalog(Character character) { return Find(character).SkinsCatalog; }

// Only name, hair, dress and shoes differ between the clubs; eyes, lips, head and body are the
// same for each doll made here.
static std::shared_ptr<CharacterSkin> NewDoll(std::string name, std::string hair, std::string dress,
                                              std::string shoes) {
    auto skin = std::make_shared<CharacterSkin>(0, std::move(name));
    const std::pair<Slot, std::string> wears[] = {
        {Slot::Hair, std::move(hair)},   {Slot::Eyes, "front_iris/front_iris_0"},
        {Slot::Dress, std::move(dress)}, {Slot::Lips, "front_mouth/front_mouth_0"},
        {Slot::Shoes, std::move(shoes)}, {Slot::Head, "front_head/front_brown_head"},
        {Slot::Body, "body/brown"}};
    // The slot's number is the index into the skin's slots, so the order of the table above
    // doesn't matter, but `SkinSlots` must already reach up to the highest slot named there.
    for (const auto& [slot, name] : wears) skin->SkinSlots()[size_t(slot)].SkinName = name;
    return skin;
}

std::shared_ptr<CharacterSkin> CharacterSkins::SportClub() {
    return NewDoll("SportAvatar", "front_hair/front_hair_sport/front_hair_3_sport",
                   "outfits/outfit_sport/outfit_4_sport", "shoes/shoes_sport/shoes_0_sport");
}

std::shared_ptr<CharacterSkin> CharacterSkins::ZudoZizo() {
    return NewDoll("AquaAvatar", "front_hair/front_hair_aqua/front_hair_0_aqua",
                   "outfits/outfit_aqua/outfit_0_aqua", "shoes/shoes_aqua/shoes_0_aqua");
}

} // namespace Game::Scripts::CharactersModule
