#include "engine/device/Quality.h"

namespace Engine::Quality {
namespace {

constexpr struct {
    const char* name;
    int edgeSamples; ///< every chip has four
    bool halvesPictures;
} levels[] = {{"Fast", 0, true}, {"Good", 2, false}, {"Beautiful", 4, false}};
constexpr int highest = int(std::size(levels)) - 1;

int current = highest;
int currentForCostly = highest;

} // namespace

const std::vector<std::string>& Names() {
    static const std::vector<std::string> names = [] {
        std::vector<std::string> all;
        for (const auto& level : levels) all.emplace_back(level.name);
        return all;
    }();
    return names;
}

int Current() { return current; }

void Set(int level, bool costlyChanges) {
    current = std::clamp(level, 0, highest);
    if (costlyChanges) currentForCostly = current;
}

int EdgeSamples() { return levels[current].edgeSamples; }
bool HalvesPictures() { return levels[currentForCostly].halvesPictures; }

} // namespace Engine::Quality
