#pragma once

#include "characters/dolls/Character.h"
#include "characters/looks/SkinSetter.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// Dresses the doll on whose object it stands.
///
///     doll->Get<SkeletonAnimationInitializer>()->Initialize(character);
///     doll->Get<SkinVariantSetter>()->SetSkinVariant(character, skin, {"props/cup"});
class SkinVariantSetter : public Component {
public:
    /// `extra` are skins over those of the record: things in the hand, a costume.
    void SetSkinVariant(CharactersModule::Character character,
                        std::shared_ptr<CharactersModule::CharacterSkin> skin,
                        const std::vector<std::string>& extra = {});

    CharactersModule::Character Character() const { return character; }
    /// What it was given last.
    const std::shared_ptr<CharactersModule::CharacterSkin>& CharacterSkin() const { return skin; }
    /// All that is on the skeleton now, in one; may be none.
    std::shared_ptr<const Engine::Skin> CurrentSkin() const {
        return Get<Engine::SkeletonPlayer>()->GetSkeleton().GetSkin();
    }

private:
    CharactersModule::Character character = CharactersModule::Character::Avatar;
    std::shared_ptr<CharactersModule::CharacterSkin> skin;
    std::optional<SkinSetter> setter;
};

} // namespace Game::Scripts::CharactersModule
