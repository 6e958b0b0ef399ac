#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/IGamePlace.h"
#include "location/life/things/places/AItemPlayable.h"

namespace Location::SportClub {

/// Base of a court whose game is an authored sequence, with figures in the slots that stand in for the dolls.
class CourtPlayable : public AItemPlayable {
public:
    std::vector<PlayersPair> players;
    Ref<ActivityTaker> takerComponent;

    /// The figures.
    void EnableFieldObjects(bool enable) override;
    /// The dolls.
    void EnableGamePieces(bool enable) override;
    /// All dolls leave the court and their things.
    void ResetGamePieces() override;
    void ResetGamePiece(Object& player) override;

    FIELDS(players, takerComponent)
};

/// Football.
class FieldPlayable : public CourtPlayable {
public:
    Ref<Object> fieldBall; ///< seen with the figures
    Ref<Object> gameBall;  ///< seen with the dolls; a reset puts it back

    void EnableFieldObjects(bool enable) override;
    void EnableGamePieces(bool enable) override;
    void ResetGamePieces() override;

    FIELDS(fieldBall, gameBall)

protected:
    void OnStarted() override { startGameBallPosition = gameBall->transform->Position(); }

private:
    Vec3 startGameBallPosition;
};

/// Table tennis.
class TennisTablePlayable : public CourtPlayable {
public:
    std::vector<Ref<Object>> fieldObjects; ///< seen with the figures
    std::vector<Ref<Object>> gameItems;    ///< seen with the dolls

    void EnableFieldObjects(bool enable) override;
    void EnableGamePieces(bool enable) override;

    FIELDS(fieldObjects, gameItems)
};

} // namespace Location::SportClub
