#include "engine/objects/Class.h"

namespace Game::MiniGames {

COMPONENT_LIST(RegisterFrame, GameExit, VoiceReaction)

} // namespace Game::MiniGames
