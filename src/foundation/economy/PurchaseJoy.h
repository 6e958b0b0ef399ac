#pragma once

#include "engine/tween/Tween.h"

namespace GameResources {

/// How a thing shows that it has just been bought: it hops and bursts open in stars, and may glow until it is
/// used. `ResourceBilling` sets it off.
class PurchaseJoy : public Component {
public:
    void Burst();
    /// For its next tap.
    void EndGlow();

private:
    Ref<Object> stars; ///< a template; copies of it are gone after 2 s
    Ref<Object> glow;  ///< a template that lies behind all that is on the thing; may be none
    FIELDS(stars, glow)

    Ref<Object> glowing;
    Engine::Tween hop;
};

} // namespace GameResources
