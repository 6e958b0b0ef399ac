#include "metagame/minigame_frame/frame/Contestant.h"

#include "characters/dolls/CharacterConfig.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinVariantSetter.h"

namespace Game::MiniGames {

using namespace Scripts::CharactersModule;

Contestant Contestant::Player(StandingPose pose) {
    Contestant player{CharacterTransferInfo::Character, CharacterTransferInfo::SkinVariant->Clone()};
    if (player.character == Character::NONE) player.character = Character::Avatar;
    ChangeStandingTo(*player.skin, pose);
    return player;
}

Contestant Contestant::Master(Character master, StandingPose pose) {
    Contestant doll{master, CharactersSkeletonDataAssetLoader::GetInitialSkin(master)};
    ChangeStandingTo(*doll.skin, pose);
    return doll;
}

Character Contestant::OpponentFrom(const std::vector<Character>& candidates) {
    if (candidates.empty()) throw std::invalid_argument("a game needs at least one doll to play against");
    return candidates.front() == CharacterTransferInfo::Character ? candidates.back() : candidates.front();
}

std::string Contestant::Name() const { return skin->Name(); }

void Contestant::Dress(Object& doll, const std::vector<std::string>& extra) const {
    doll.Get<SkeletonAnimationInitializer>()->Initialize(character);
    doll.Get<SkinVariantSetter>()->SetSkinVariant(character, skin, extra);
}

} // namespace Game::MiniGames
