#pragma once

#include "engine/Engine.h"

namespace Game::Bowling {

/// One pin. Its origin is the middle of its foot.
class Skittle : public Component {
public:
    Event<> OnGround; ///< it was found fallen

    /// It is seen, and can be knocked down.
    void Init();
    /// A pin that has been told fallen comes down onto its spot, after `wait` seconds; any other one is put
    /// back there at once.
    void SetUp(float wait);
    void Hide() { SetInPlay(false); }
    /// Upright, at this place in its parent.
    void SetPosition(Vec3 position);
    /// Whether it stands: one that leans does not.
    bool CheckGround() const;
    /// Whether it leans so far that it won't come up again.
    bool IsFalling() const;
    /// Whether it rocks, and has yet to stand or fall.
    bool IsTottering() const;
    /// A standing pin is put back on its spot. A fallen one is told, once, and hidden until `Init`.
    void CheckState();
    bool Checked() const { return isCounted; }

private:
    void SetInPlay(bool inPlay);
    void SetSeen(bool seen);
    Steps ComeDown(float wait);

    float minY = -0.5f; ///< below it, it has left the lane
    Vec3 startPosition;
    bool isCounted = false;
    Running coming;
    FIELDS(minY)
};

} // namespace Game::Bowling
