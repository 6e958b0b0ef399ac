#include "minigames/sport/bowling/score/Bowler.h"

#include <numeric>

namespace Game::Bowling {

int Set::Total() const { return std::accumulate(Points.begin(), Points.end(), AdditionalScore); }

Bowler::Bowler(int id, int sets) : Id(id) {
    for (int index = 0; index < sets; ++index) Sets.push_back({.SetIndex = index});
}

int Bowler::CalculateTotal(int lastSet) const {
    int total = 0;
    for (int set = 0; set <= lastSet; ++set) total += CalculateSetScore(set);
    return total;
}

Mark Bowler::Record(int set, int pins, int allPins) {
    Set& frame = Sets.at(set);
    frame.Points.push_back(pins);
    return frame.Points.size() == 1 ? FirstBall(frame, allPins) : SecondBall(frame, allPins);
}

Mark Bowler::FirstBall(Set& frame, int allPins) {
    const int pins = frame.FirstHit();
    if (pins == allPins) frame.SetStrike();
    for (int index = 0; index < frame.SetIndex; ++index) {
        Set& earlier = Sets[index];
        if (earlier.Split) {
            earlier.SetAdditionalScore(allPins);
            earlier.Split = false;
        } else if (earlier.Strike) {
            earlier.SetAdditionalScore(pins);
            earlier.Strike = frame.Strike && index == frame.SetIndex - 1;
        }
    }
    if (pins == 0) return Mark::Miss;
    return frame.Strike ? Mark::Strike : Mark::Number;
}

Mark Bowler::SecondBall(Set& frame, int allPins) {
    const int pins = frame.SecondHit();
    if (pins == 0) return Mark::Miss;
    if (frame.Total() % allPins != 0) return Mark::Number;
    if (&frame != &Sets.back()) {
        frame.SetSplit();
        return Mark::Spare;
    }

    // No ball follows the last frame, so its bonuses come at once.
    frame.SetAdditionalScore(allPins);
    if (pins != allPins) return Mark::Spare;
    for (int index = 0; index < frame.SetIndex; ++index)
        if (std::exchange(Sets[index].Strike, false)) Sets[index].SetAdditionalScore(allPins);
    return Mark::Strike;
}

} // namespace Game::Bowling
