#pragma once

#include "minigames/sport/stack_jump/doll/Character.h"
#include "minigames/sport/stack_jump/game/Bow.h"
#include "minigames/sport/stack_jump/views/UI.h"

namespace Game::StackJump {

/// Makes the game's parts from their templates.
class GameFactory : public Component {
public:
    Ref<Character> CreateCharacter() const { return Engine::Copy(*characterPrefab); }
    Ref<Object> CreateEnvironment() const { return Engine::Copy(*environmentPrefab); }
    Ref<UI> CreateUI() const { return Engine::Copy(*uiPrefab); }
    Ref<Bow> CreateBow() const { return Engine::Copy(*bowPrefab); }

private:
    Ref<Character> characterPrefab;
    Ref<Object> environmentPrefab;
    Ref<UI> uiPrefab;
    Ref<Bow> bowPrefab;
    FIELDS(characterPrefab, environmentPrefab, uiPrefab, bowPrefab)
};

} // namespace Game::StackJump
