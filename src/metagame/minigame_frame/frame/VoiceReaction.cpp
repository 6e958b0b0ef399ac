#include "metagame/minigame_frame/frame/VoiceReaction.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/sounds/VoicePlayer.h"

namespace Game::MiniGames {

COMPONENT(VoiceReaction, Component)

void VoiceReaction::Say(const std::vector<std::string>& lines) {
    if (lines.empty() || std::exchange(isResting, true)) return;
    CallAfter(delayForReaction, {this, [this] { isResting = false; }});
    std::vector<std::string> others = lines;
    std::erase(others, last);
    const std::string line = EnumerableExtensions::GetRandomElement(others.empty() ? lines : others);
    if (Scripts::Services::VoicePlayer::PlayVoiceIfSoundsNotPlaying(line)) last = line;
}

} // namespace Game::MiniGames
