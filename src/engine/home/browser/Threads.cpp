#include "engine/home/Threads.h"

#include <array>
#include <deque>
#include <emscripten.h>

namespace Engine::Threads {

constexpr double mostBetweenFrames = 4; // ms; the last step may take longer

namespace {

std::array<std::deque<std::function<bool()>>, 2> lanes;

} // namespace

void GoOnLater(Lane lane, std::function<bool()> step) { lanes[size_t(lane)].push_back(std::move(step)); }

void BetweenFrames() {
    const double end = emscripten_get_now() + mostBetweenFrames;
    for (auto& lane : lanes) {
        while (!lane.empty()) {
            if (emscripten_get_now() >= end) return;
            const std::function<bool()> step = std::move(lane.front());
            lane.pop_front();
            if (step()) lane.push_back(step);
        }
    }
}

void SideBySide(int count, const std::function<void(int)>& work) {
    for (int i = 0; i < count; ++i) work(i);
}

} // namespace Engine::Threads
