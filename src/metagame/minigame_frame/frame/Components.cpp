#include "engine/objects/Class.h"

namespace Game::MiniGames {

COMPONENT_LIST(RegisterFrame, AnimatedSpeaker, GameExit, Spectator, VoiceReaction)

} // namespace Game::MiniGames
