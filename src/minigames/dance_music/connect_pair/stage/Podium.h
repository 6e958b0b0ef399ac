#pragma once

#include "minigames/dance_music/connect_pair/stage/Character.h"
#include "minigames/dance_music/connect_pair/stage/Lights.h"

namespace Game::RurerEdar::ConnectPair {

/// Where a doll stands. Selecting it lights its lamp, its floor and her.
class Podium : public Component, public IPairObject {
public:
    int ID = 0;

    /// Leaves it dark. An empty one has no doll and `noPair`.
    void Initialize(Ref<Character> doll, int pairId);
    int Identifier() const override { return identifier; }
    const Ref<Character>& GetCharacter() const { return character; }
    const Ref<Transform>& Place() const { return place; }
    void Select() override;
    void DeSelect() override;
    void Answer(bool isPair) override;

private:
    int identifier = noPair;
    Ref<Character> character;
    Ref<Transform> place;
    Ref<Light> light;
    Ref<SpriteRendererColorIllumination> spriteRendererColorIllumination;
    FIELDS(ID, place, light, spriteRendererColorIllumination)
};

} // namespace Game::RurerEdar::ConnectPair
