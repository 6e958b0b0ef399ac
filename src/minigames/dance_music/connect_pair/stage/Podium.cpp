/*
 * Passes a selection on to the lamp, the floor sprite and the doll, if there is one, so that they
 * change together; an answer goes to the doll alone.
 */
#include "minigames/dance_music/connect_pair/stage/Podium.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(Podium, Component)

void Podium::Initialize(Ref<Character> doll, int pairId) {
    identifier = pairId;
    character = std::move(doll);
    // Comes after the doll is stored, so that she starts unselected too.
    DeSelect();
}

void Podium::Select() {
    light->Select();
    spriteRendererColorIllumination->Select();
    if (character) character->Select();
}

void Podium::DeSelect() {
    light->DeSelect();
    spriteRendererColorIllumination->DeSelect();
    if (character) character->DeSelect();
}

void Podium::Answer(bool isPair) {
    if (character) character->Answer(isPair);
}

} // namespace Game::RurerEdar::ConnectPair
