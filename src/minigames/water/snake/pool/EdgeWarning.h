#pragma once

#include "minigames/water/snake/pool/Borders.h"

namespace ZudoZizo::Snake {

/// Stands below a swimmer's object, and comes up at the pool's edge where she gets near it: the nearer, the
/// larger.
class EdgeWarning : public Component {
    void OnShown() override { transform->SetScale(0); }
    void OnLateFrame() override;

    Ref<Borders> borders;
    float reach = 3.5f; ///< units from the edge at which it begins
    float full = 1.2f;  ///< and at which it is as large as it gets
    FIELDS(borders, reach, full)
};

} // namespace ZudoZizo::Snake
