#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Components {

/// For what a child, or a game, can make flash again and again: more than three flashes a second can bring on
/// a fit in some children. Whoever wants to flash asks here first; all on the screen count together.
class FlashLimit {
public:
    /// False for one that would be too many.
    static bool Take() { return TakeHalves(2); }
    /// The same for a change that lasts: only there and back is a flash.
    static bool TakeChange() { return TakeHalves(1); }

private:
    static bool TakeHalves(size_t count) {
        const Ref<Engine::Scene> now = Engine::Scene::Active();
        if (std::exchange(scene, now) != now) latest.clear();
        std::erase_if(latest, [](double then) { return Time::Seen() - then >= 1; });
        if (latest.size() + count > mostHalves) return false;
        latest.insert(latest.end(), count, Time::Seen());
        return true;
    }

    static constexpr size_t mostHalves = 6; ///< of flashes, within a second

    static inline Ref<Engine::Scene> scene;   ///< that has flashed
    static inline std::vector<double> latest; ///< when each half of a flash was
};

} // namespace Game::Scripts::Components
