#include "minigames/dance_music/connect_pair/game/Rounds.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(RoundsDataProvider, Component)
COMPONENT(CompositeSkinsHolder, Component)
COMPONENT(DataRepository, Component)

void DataRepository::RegisterCharacterSkin(int id, std::shared_ptr<CharacterSkin> skin) {
    if (!characterSkins.emplace(id, std::move(skin)).second)
        throw std::logic_error(Text("button ", id, " hides a doll already"));
}

void DataRepository::RegisterSpriteInputType(int id, Ref<Engine::Sprite> sprite) {
    if (!spritesInputType.emplace(id, std::move(sprite)).second)
        throw std::logic_error(Text("button ", id, " hides a bonus already"));
}

void DataRepository::ClearAllData() {
    characterSkins.clear();
    spritesInputType.clear();
}

} // namespace Game::RurerEdar::ConnectPair
