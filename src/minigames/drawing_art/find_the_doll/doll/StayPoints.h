#pragma once

#include "engine/Engine.h"

namespace ArtClub::FindTheDoll {

struct StayPoint {
    Ref<Transform> Position;
    bool Reserved = false;
    FIELDS(Position, Reserved)
};

/// The places between which the dolls stroll.
class StayPoints : public Component {
public:
    /// The first that nobody has reserved, or else any.
    StayPoint& GetFreePosition();
    /// It comes free after `seconds`, whatever has become of its doll.
    void Reserve(StayPoint& point, float seconds) { Start(Hold(&point, seconds)); }
    /// Adds the children of `parent`, and shuffles. Not while dolls are about.
    void CollectPoint();
    void ShuffleArray();

protected:
    /// A scene that lists no points has those below `parent`.
    void OnCreated() override;

private:
    Steps Hold(StayPoint* point, float seconds);

    Ref<Object> parent;
    std::vector<StayPoint> points;
    FIELDS(parent, points)
};

} // namespace ArtClub::FindTheDoll
