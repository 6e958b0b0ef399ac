#include "metagame/tutorials/SpokenLine.h"

#include "foundation/widgets/AskPanel.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

using KOZ::AudioController, KOZ::StreamGroup;

constexpr float breath = 0.3f;                      // s before a line; who greets in this frame comes first
constexpr float firstPause = 10, longestPause = 60; // s until it is said again; each pause doubles the last
constexpr float cutShort = 0.1f;                    // s in which it falls silent

static bool IsQuiet() {
    return !AudioController::GetGroup(StreamGroup::VOICE)->IsSoundPlayingAny() &&
           !RurerEdar::MusicVideo::AskPanel::IsAnyShowing();
}

/// So many seconds in a row.
static std::function<bool()> UntouchedFor(float seconds) {
    return [=, left = seconds]() mutable {
        left = IdleHint::IsTouched() ? seconds : left - Engine::Time::Delta();
        return left <= 0;
    };
}

void SpokenLine::Begin(Component& speaker, const std::string& line, bool letsHerPlay) {
    End();
    if (!line.empty()) speaker.Start(speaking, Speak(line, letsHerPlay));
}

void SpokenLine::End() {
    Engine::Stop(speaking);
    spoken.Stop(cutShort);
}

Steps SpokenLine::Speak(std::string line, bool letsHerPlay) {
    for (float pause = firstPause;; pause = std::min(2 * pause, longestPause)) {
        co_await Seconds(breath);
        co_await Until(IsQuiet);
        spoken = AudioController::PlayVoice(line);
        co_await Until([this] { return !spoken; });
        co_await (letsHerPlay ? Until(UntouchedFor(pause)) : Seconds(pause));
    }
}

} // namespace Game::Tutorial
