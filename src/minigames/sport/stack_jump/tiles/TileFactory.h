#pragma once

#include "minigames/sport/stack_jump/bonuses/Bonus.h"
#include "minigames/sport/stack_jump/tiles/Tile.h"

namespace Game::StackJump {

/// Hands out pillows, every tenth with a bonus. Those that have left the view are used again.
class TileFactory : public Component {
public:
    static constexpr float tileHeight = 0.6f;

    void Initialize(Ref<IMultiplierProvider> provider);
    /// Send it on its way at once: only then it counts as taken. A tile without `withBonus` counts too; the
    /// bonus that was its turn waits for the next tenth.
    Tile& CreateTile(bool withBonus);

private:
    Tile& GetTile();
    void InstantiatePackOfNewTiles();

    std::vector<Ref<Tile>> tilePrefabs;
    Ref<BonusFactory> bonusFactory;
    Ref<Object> tileParent;
    int bonusInterval = 10;
    std::vector<BonusType> bonuses{BonusType::Diamond, BonusType::Heart, BonusType::MegaJump};
    FIELDS(tilePrefabs, bonusFactory, tileParent, bonusInterval, bonuses)

    Ref<IMultiplierProvider> speedMultiplier;
    std::vector<Ref<Tile>> tiles;
    int bonusIndex = -1;
    int counter = 0; ///< handed out so far; the next one's sorting order
};

} // namespace Game::StackJump
