#pragma once

#include "framework/audio/AudioController.h"

namespace Game::Tutorial {

/// Tells a child what to do, and tells her again while she doesn't, more and more rarely: each minute when
/// she touches now and then, in an empty room only each ten minutes. It never talks into another line: a
/// greeting is heard to its end first.
class SpokenLine : public Engine::Tracked {
public:
    /// `speaker` is whose steps these are: nothing is said while it is hidden. Without a line it is silent.
    /// `letsHerPlay`: as long as her fingers are busy, once is enough.
    void Begin(Component& speaker, const std::string& line, bool letsHerPlay = false);
    /// She has tried something else, and is told again soon; later each time, if she only does that.
    void Repeat() { isWanted = true; }
    /// Meanwhile it is not begun, such as while the hand is away that shows what it means.
    void Wait(bool does) { waits = does; }
    /// She has done it; also in the middle of a word.
    void End();

private:
    Steps Speak(std::string line, bool letsHerPlay);
    std::function<bool()> IsPauseOver(float& pause, float wantedPause, bool letsHerPlay);

    Running speaking;
    KOZ::PlayingSound spoken;
    bool isWanted = false; ///< before the pause is over
    bool waits = false;
};

} // namespace Game::Tutorial
