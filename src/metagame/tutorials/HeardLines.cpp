#include "metagame/tutorials/HeardLines.h"

#include "foundation/sounds/VoicePlayer.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

constexpr float shortestRest = 5;   // s; who has just heard a line sees only the hand at first
constexpr float unheard = 1;        // s until a line is tried again that another one kept from being said
constexpr float longestPause = 600; // s
constexpr float absence = 60;       // s without a touch
constexpr float turn = 300;         // s of one child; who mostly watches her dolls isn't told anew each time
constexpr float pauseAnew = 90;     // s at most after the first time that the next one is told

static HeardLines inClubs;
static float untouched = 0; // s
static double turnEnd = 0;  // nobody else comes before then

static void Forget() {
    inClubs = {};
    untouched = 0;
    turnEnd = 0;
}

static void AwaitNextChild() {
    if (!IdleHint::IsTouched()) {
        untouched += Time::RealDelta();
    } else if (std::exchange(untouched, 0) > absence && Time::Now() >= turnEnd) {
        inClubs.TellAnew();
        turnEnd = Time::Now() + turn;
    }
}

HeardLines& HeardLines::InClubs() {
    World::onInput.AddOnce(&AwaitNextChild);
    World::onPaused.AddOnce(+[](bool) { Forget(); });
    World::onQuit.AddOnce(&Forget);
    return inClubs;
}

void HeardLines::TellAnew() {
    for (auto& [name, line] : lines) line = {std::min(line.pause, pauseAnew)};
}

void HeardLines::Listen(float pause) {
    const auto voices = KOZ::AudioController::GetGroup(KOZ::StreamGroup::VOICE);
    for (const KOZ::PlayingSound& voice : voices->GetAllPlaying()) {
        Line& line = lines.try_emplace(voice.ClipName(), pause).first->second;
        line.next = Time::Now() + std::max(line.pause, shortestRest);
    }
}

void HeardLines::Say(const std::string& name, float pause) {
    Line& line = lines.try_emplace(name, pause).first->second;
    if (Time::Now() < line.next) return;
    if (Scripts::Services::VoicePlayer::PlayVoiceIfSoundsNotPlaying(name))
        line.pause = std::min(2 * line.pause, longestPause);
    else
        line.next = Time::Now() + unheard;
}

} // namespace Game::Tutorial
