#pragma once

#include "engine/Engine.h"

namespace Game::Bowling {

/// One pin. Its origin is the middle of its foot.
class Skittle : public Component {
public:
    Event<> OnGround; ///< it was found fallen

    /// It is seen, and can be knocked down.
    void Init();
    void Hide() { SetInPlay(false); }
    /// Upright, at this place in its parent.
    void SetPosition(Vec3 position);
    /// Whether it stands: one that leans does not.
    bool CheckGround() const;
    /// A standing pin is put back on its spot. A fallen one is told, once, and hidden until `Init`.
    void CheckState();
    bool Checked() const { return isCounted; }

private:
    void SetInPlay(bool inPlay);

    float minY = -0.5f; ///< below it, it has left the lane
    Vec3 startPosition;
    bool isCounted = false;
    FIELDS(minY)
};

} // namespace Game::Bowling
