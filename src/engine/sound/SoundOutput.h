#pragma once

#include <vector>

namespace Engine {

/// Where the game's sounds come out. While it is closed they play into nothing, with the same positions and
/// ends.
class SoundOutput {
public:
    /// The machine's speakers, or headphones; others take over when these are gone. False, and a warning in
    /// the log, when there are none: then it looks again every few seconds.
    static bool Open();
    /// In place of speakers: all that would be heard, frame by frame. Stereo, `recordRate` pairs a second.
    static void Record(std::vector<float>& heard);
    static constexpr int recordRate = 44'100;
    static void Close();
    static bool IsOpen();
    /// False also while a browser keeps what is open silent.
    static bool IsHeard();
    /// While the program is in the background.
    static void Suspend(bool on);

    /// For the frame loop: what is recorded moves on by so much time, and lost speakers are replaced.
    static void Advance(double seconds);

private:
    static bool FindSpeakers();
    static void KeepSpeakers(double seconds);
};

} // namespace Engine
