#pragma once

#include "clubs/sport_water/water/floats/AFloatActivity.h"

namespace Location::WaterClub {

/// How a free life buoy looks.
class LifeBuoyController : public AFloatController {
public:
    Ref<Engine::Sprite> BackPart() const { return backPart->sprite; }
    Ref<Engine::Sprite> FrontPart() const { return frontPart->sprite; }

    FIELDS(backPart, frontPart)

private:
    Ref<Engine::SpriteRenderer> backPart, frontPart;
};

class LifeBuoyStartTakerInitializator : public AStartTakerInializator {
public:
    void SetTaker() { SetOnTaker(); }
};

/// A life buoy that lies about. On a doll it is seen as her prop.
class LifeBuoyActivity : public AFloatActivity {
public:
    LifeBuoyActivity() : AFloatActivity({.left = 4.4f, .middle = 4.4f, .right = 3.7f}) {}

protected:
    void OnGiven() override { ShowImages(*object, false); }
};

} // namespace Location::WaterClub
