#pragma once

#include "engine/draw/Line.h"

namespace Location::DrawClub {

/// Bends its line into a hose that hangs from its own object to the nozzle, wherever that is.
class FuelHose : public Component {
public:
    using Needs = Engine::Companions<Engine::Line>;

protected:
    void OnLateFrame() override;

private:
    Ref<Transform> end;
    float sag = 2; ///< how far both ends lead downwards
    FIELDS(end, sag)
};

} // namespace Location::DrawClub
