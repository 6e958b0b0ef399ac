#include "metagame/tutorials/SpokenLine.h"

namespace Game::Tutorial {

using KOZ::AudioController, KOZ::StreamGroup;

constexpr float breath = 0.3f;                      // s before a line; who greets in this frame comes first
constexpr float firstPause = 10, longestPause = 60; // s until it is said again; each pause doubles the last
constexpr float cutShort = 0.1f;                    // s in which it falls silent

static bool IsQuiet() { return !AudioController::GetGroup(StreamGroup::VOICE)->IsSoundPlayingAny(); }

void SpokenLine::Begin(Component& speaker, const std::string& line) {
    End();
    if (!line.empty()) speaker.Start(speaking, Speak(line));
}

void SpokenLine::End() {
    Engine::Stop(speaking);
    spoken.Stop(cutShort);
}

Steps SpokenLine::Speak(std::string line) {
    for (float pause = firstPause;; pause = std::min(2 * pause, longestPause)) {
        co_await Seconds(breath);
        co_await Until(IsQuiet);
        spoken = AudioController::PlayVoice(line);
        co_await Until([this] { return !spoken; });
        co_await Seconds(pause);
    }
}

} // namespace Game::Tutorial
