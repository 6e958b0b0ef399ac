#pragma once

#include "Sounds.h"

namespace Bake {

/// The speech program Festival with one of its voices. It takes longer to start than to speak a line, so it
/// is started for the first line and runs until this object ends. Each thread needs its own.
class Festival {
public:
    explicit Festival(std::string voice) : voice(std::move(voice)) {}
    ~Festival() { Stop(); }
    Festival(const Festival&) = delete;

    /// Throws std::runtime_error with what the program complained of; the next line starts it anew.
    Sound Speak(std::string_view text);

private:
    void Start();
    void Stop();
    /// Has it do this, which is in its language Scheme, and waits until it is done.
    void Order(const std::string& order);

    std::string voice;
    int process = 0, line = -1; // the line is its input and its output
};

} // namespace Bake
