#pragma once

#include "characters/dolls/Character.h"
#include "characters/looks/Catalog.h"
#include "engine/skeleton/SkeletonData.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// What is known of a doll before she stands anywhere.
class CharacterConfig {
public:
    CharactersModule::CharacterType CharacterType = CharactersModule::CharacterType::Avatar;
    CharactersModule::Character Character = CharactersModule::Character::Avatar;
    ::LocationType LocationType = ::LocationType::SPORT_CLUB; ///< her club
    std::string SkeletonDataAssetPath;
    int Price = 0; ///< in diamonds
    Ref<Catalog> SkinsCatalog;

    /// How she looks at first: a new copy each time.
    std::shared_ptr<CharactersModule::CharacterSkin> CharacterSkin() const { return skin.Clone(); }
    void SetCharacterSkin(const CharactersModule::CharacterSkin& to) { skin = to; }
    /// All but price and catalogue.
    void SetData(CharactersModule::CharacterType characterType, CharactersModule::Character character,
                 ::LocationType locationType, std::string skeletonDataAssetPath,
                 const CharactersModule::CharacterSkin& characterSkin);

private:
    CharactersModule::CharacterSkin skin{0, ""};
    FIELDS(CharacterType, Character, LocationType, SkeletonDataAssetPath, Price, skin, SkinsCatalog)
};

/// All dolls: first what holds for those that players make, then the masters in their order. The bake makes
/// it of content/dolls/masters.json.
class CompositeConfig : public SettingsAsset {
public:
    std::vector<CharacterConfig> CharacterConfigs;

    FIELDS(CharacterConfigs)
};

/// Finds what belongs to a doll. Asking for one that nobody configured, such as `NONE`, throws.
class CharactersSkeletonDataAssetLoader {
public:
    static constexpr std::string_view COMPOSITE_CONFIG_PATH = "Characters/CompositeConfig";

    static const CompositeConfig& Config();
    static const CharacterConfig& Find(Character character);
    /// Stays loaded as long as the game runs.
    static Ref<Engine::SkeletonData> LoadSkeletonDataAsset(Character character);
    /// A copy of one's own.
    static std::shared_ptr<CharacterSkin> GetInitialSkin(Character character);
    static Ref<Catalog> GetSkinsCatalog(Character character);
};

/// Looks for dolls that nobody has dressed yet, new each time.
class CharacterSkins {
public:
    static std::shared_ptr<CharacterSkin> SportClub();
    static std::shared_ptr<CharacterSkin> ZudoZizo();
};

/// Looks that stand in a file of their own.
class ScriptableCompositeSkin : public SettingsAsset {
public:
    /// A copy of one's own.
    std::shared_ptr<CharactersModule::CharacterSkin> CharacterSkin() const { return skin.Clone(); }

private:
    CharactersModule::CharacterSkin skin{0, ""};
    FIELDS(skin)
};

} // namespace Game::Scripts::CharactersModule
