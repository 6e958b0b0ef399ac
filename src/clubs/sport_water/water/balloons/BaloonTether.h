#pragma once

#include "clubs/sport_water/water/balloons/HeliosBaloon.h"
#include "clubs/sport_water/water/balloons/HeliosRope.h"
#include "engine/draw/Line.h"

namespace Location::WaterClub {

/// What acts on a balloon besides gravity: the air, the floor, and the string, which it also draws.
class BaloonTether : public Component {
protected:
    void OnCreated() override;
    void OnLateFrame() override;

private:
    void Tie(ActivityTaker& tank);
    Vec2 FreePointOf(Vec2 rail) const;
    void LieOnFloor();
    void FloatOverEnd();
    void TrailEnd();
    void DrawString();

    Ref<HeliosBaloonController> balloon;
    Ref<Engine::Body> body;
    Ref<HeliosBalonRopeController> end; ///< of the string
    Ref<Engine::Line> line;
    Ref<Object> bow;     ///< at the string's end; seen once the balloon is full
    float length = 2;    ///< of the string
    float floorY = 0;    ///< a limp one that is let go higher falls to here
    float topSpeed = 4;  ///< units/s, in the air
    float tieSpread = 1; ///< units to each side of the tank's point
    FIELDS(balloon, body, end, line, bow, length, floorY, topSpeed, tieSpread)

    bool isFull = false;
    float age = 0; ///< s since it is full
};

} // namespace Location::WaterClub
