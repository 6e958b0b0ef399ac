#include "engine/device/Quality.h"

namespace Engine::Quality {
namespace {

struct State {
    std::vector<std::string> names{"Fast", "Good", "Beautiful"};
    int current = 2;
    std::function<void(int, bool)> apply;
};
State& TheState() {
    static State state;
    return state;
}

} // namespace

const std::vector<std::string>& Names() { return TheState().names; }
int Current() { return TheState().current; }

void Set(int level, bool costlyChanges) {
    State& state = TheState();
    state.current = std::clamp(level, 0, int(state.names.size()) - 1);
    if (state.apply) state.apply(state.current, costlyChanges);
}

void OnSet(std::function<void(int level, bool costlyChanges)> apply) { TheState().apply = std::move(apply); }

} // namespace Engine::Quality
