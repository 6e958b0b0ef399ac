#include "minigames/sport/stack_jump/tiles/TileFactory.h"

#include "minigames/sport/stack_jump/AudioMaterials.h"

namespace Game::StackJump {

COMPONENT(TileFactory, Component)

void TileFactory::Initialize(Ref<IMultiplierProvider> provider) {
    speedMultiplier = provider;
    InstantiatePackOfNewTiles();
}

Tile& TileFactory::CreateTile(bool withBonus) {
    Tile& tile = GetTile();
    tile.object->SetActive(true);
    tile.Initialize(counter, speedMultiplier);
    tile.PlayAppearanceParticle();
    if (withBonus && counter != 0 && counter % bonusInterval == 0)
        tile.PutBonus(
            *bonusFactory->CreateBonus(EnumerableExtensions::GetNext(bonuses, bonusIndex)).transform);
    ++counter;
    PlayOneOf(AudioMaterials::pillowSpawn);
    return tile;
}

Tile& TileFactory::GetTile() {
    for (const Ref<Tile>& tile : EnumerableExtensions::Randomize(tiles))
        if (tile->IsCanReuse()) return *tile;
    const size_t firstNew = tiles.size();
    InstantiatePackOfNewTiles();
    return *tiles.at(firstNew);
}

void TileFactory::InstantiatePackOfNewTiles() {
    for (const Ref<Tile>& prefab : tilePrefabs) {
        tiles.push_back(Engine::Copy(*prefab, tileParent.Get()));
        tiles.back()->object->SetActive(false);
    }
}

} // namespace Game::StackJump
