#pragma once

#include "minigames/dance_music/connect_pair/game/UI.h"
#include "minigames/dance_music/connect_pair/remote/RemoteControl.h"
#include "minigames/dance_music/connect_pair/stage/Character.h"

namespace Game::RurerEdar::ConnectPair {

class GameFactory : public Component {
public:
    Ref<Character> CreateCharacter() const { return Engine::Copy(*characterTemplate); }
    Ref<RemoteControl> CreateRemoteControl() const { return Engine::Copy(*remoteControlTemplate); }
    Ref<UI> CreateUI() const { return Engine::Copy(*uiTemplate); }

private:
    Ref<Character> characterTemplate;
    Ref<RemoteControl> remoteControlTemplate;
    Ref<UI> uiTemplate;
    FIELDS(characterTemplate, remoteControlTemplate, uiTemplate)
};

} // namespace Game::RurerEdar::ConnectPair
