#pragma once

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

enum class Booster { None = 0, Bucket = 1, Brush = 2, Bomb = 3, Lamp = 4 };

/// How many boosters the player has: three of each at first. Each change is on the device at once.
class BoostersInfoService {
public:
    /// A damaged count begins anew, with a warning.
    static int GetBoostersCount(Booster booster);
    static void SetNewBoostersCount(Booster booster, int count);
    static void DecreaseByOneBoostersCount(Booster booster);
};

/// While the brush or the bomb is out, no booster can be used.
struct BoosterUsageFlag {
    bool IsCanBeUsed = true;
};

/// A booster can be used while there is one left and no other runs; lamp and bucket need a chosen number. The
/// lamp is kept while what it has flown to is before her and still holds a white region of that number.
struct BoosterUsageCondition {
    Booster booster;
    const BoosterUsageFlag& flag;
    Ref<ICurrentColor> currentColor;
    Ref<ICameraScaler> camera;
    Ref<Puzzle> puzzle;

    bool IsCanBeUsed() const;
};

} // namespace Game::DrawClub::NumbersPainting
