#pragma once

#include "characters/dolls/CharacterConfig.h"
#include "engine/draw/SpriteRenderer.h"

namespace Game::RurerEdar::ConnectPair {

using Scripts::CharactersModule::CharacterSkin;

struct RoundData {
    int MovesCount = 0; ///< a move is two presses
    int PairsCount = 0;
    std::vector<int> ButtonIds; ///< those beyond the number of dolls hide bonuses
    std::vector<int> PodiumIds; ///< two for each pair
    int Reward = 0;             ///< diamonds
    FIELDS(MovesCount, PairsCount, ButtonIds, PodiumIds, Reward)
};

class RoundsDataProvider : public Component {
public:
    std::vector<RoundData> Rounds; ///< in the order in which they are played
    FIELDS(Rounds)
};

/// How the twins look: one entry for each pair.
class CompositeSkinsHolder : public Component {
public:
    const auto& Skins() const { return skins; }

private:
    std::vector<Ref<Scripts::CharactersModule::ScriptableCompositeSkin>> skins;
    FIELDS(skins)
};

/// What the buttons hide in this round, by their ids. Registering an id twice throws, and so does asking for
/// one that is not there.
class DataRepository : public Component {
public:
    void RegisterCharacterSkin(int id, std::shared_ptr<CharacterSkin> skin);
    void RegisterSpriteInputType(int id, Ref<Engine::Sprite> sprite);
    const CharacterSkin& ProvideCharacterSkin(int id) const { return *characterSkins.at(id); }
    const Ref<Engine::Sprite>& ProvideSprite(int id) const { return spritesInputType.at(id); }
    void ClearAllData();

private:
    std::map<int, std::shared_ptr<CharacterSkin>> characterSkins;
    std::map<int, Ref<Engine::Sprite>> spritesInputType;
};

} // namespace Game::RurerEdar::ConnectPair
