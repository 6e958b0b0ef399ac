#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/IGamePlace.h"
#include "location/life/things/places/AItemPlayable.h"

namespace Location::SportClub {

/// A table whose rally is an authored sequence, with figures that stand in for the dolls.
class TennisTablePlayable : public AItemPlayable {
public:
    std::vector<PlayersPair> players;

    /// With the figures.
    void EnableFieldObjects(bool enable) override;
    /// With the dolls.
    void EnableGamePieces(bool enable) override;
    /// All dolls leave the table and their things.
    void ResetGamePieces() override;
    void ResetGamePiece(Object& player) override;

    FIELDS(fieldObjects, gameItems, players)

private:
    std::vector<Ref<Object>> fieldObjects, gameItems;
};

} // namespace Location::SportClub
