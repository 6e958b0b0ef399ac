#pragma once

#include "foundation/aspect/AspectAdjustment.h"
#include "framework/screen/SmartAspectRatio.h"

namespace Game::Poster {

/// Beside a camera. On a narrow screen, where the poster would be small in a high room, it comes closer to it
/// once she works on it. The doll who watches would then be out of the picture: she hops aside, or over to
/// the other side.
class AssemblyView : public Component {
public:
    void Approach();

private:
    void LeadAside();
    void LeadOver();
    void LookAgain();
    float Part() const { return adjustment.GetEvaluatedRatio(); }

    Scripts::Components::AspectAdjustment::Adjustment adjustment;
    Vec2 nearPlace;     ///< all this holds at 4:3, and half of it half way to 16:9
    float nearSize = 5; ///< as `SmartAspectRatio::PlainSize`
    float farSize = 0;
    Ref<Transform> watcher;
    float watcherStep = 0;  ///< aside; as `nearPlace`
    Vec2 watcherPlace;      ///< on the other side
    float watcherScale = 1; ///< there, where there is less room for her
    FIELDS(adjustment, nearPlace, nearSize, watcher, watcherStep, watcherPlace, watcherScale)
};

} // namespace Game::Poster
