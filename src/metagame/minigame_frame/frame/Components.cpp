#include "engine/objects/Class.h"

namespace Game::MiniGames {

COMPONENT_LIST(RegisterFrame, GameExit, Spectator, VoiceReaction)

} // namespace Game::MiniGames
