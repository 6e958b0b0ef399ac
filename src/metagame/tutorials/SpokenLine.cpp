#include "metagame/tutorials/SpokenLine.h"

#include "foundation/widgets/AskPanel.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

using KOZ::AudioController, KOZ::StreamGroup;

constexpr float breath = 0.3f;                       // s before a line; who greets in this frame comes first
constexpr float firstPause = 10, longestPause = 600; // s until it is said again; each pause doubles the last
constexpr float longestAfterTouch = 60;              // s; she is there
constexpr float untilWanted = 2; // s, for who tries something else; twice as long each time in a row
constexpr float cutShort = 0.1f; // s in which it falls silent

static bool IsQuiet() {
    return !AudioController::GetGroup(StreamGroup::VOICE)->IsSoundPlayingAny() &&
           !RurerEdar::MusicVideo::AskPanel::IsAnyShowing();
}

/// After the line. Who is let play has to wait so long in a row without a touch.
std::function<bool()> SpokenLine::IsPauseOver(float& pause, float wantedPause, bool letsHerPlay) {
    return [=, this, &pause, left = pause, heard = 0.f]() mutable {
        if (IdleHint::IsTouched()) {
            pause = std::min(pause, longestAfterTouch);
            left = letsHerPlay ? pause : std::min(left, pause);
        }
        if (spoken) return isWanted = false;
        heard += Engine::Time::Delta();
        left -= Engine::Time::Delta();
        return left <= 0 || (isWanted && heard > wantedPause);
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
    float wantedPause = untilWanted;
    for (float pause = firstPause;; pause = std::min(2 * pause, longestPause)) {
        co_await Seconds(breath);
        co_await Until([this] { return !waits && IsQuiet(); });
        spoken = AudioController::PlayVoice(line);
        co_await Until(IsPauseOver(pause, wantedPause, letsHerPlay));
        wantedPause = isWanted ? 2 * wantedPause : untilWanted;
    }
}

} // namespace Game::Tutorial
