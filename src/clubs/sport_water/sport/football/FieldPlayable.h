#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/IGamePlace.h"
#include "location/life/things/places/AItemPlayable.h"

namespace Location::SportClub {

/// A field whose match is a sequence, with stand-ins in the slots' places.
class FieldPlayable : public AItemPlayable {
public:
    std::vector<PlayersPair> players;
    Ref<ActivityTaker> takerComponent;

    void EnableFieldObjects(bool enable) override;
    void EnableGamePieces(bool enable) override;
    /// The ball is back, and the dolls leave the field and their things.
    void ResetGamePieces() override;
    void ResetGamePiece(Object& player) override;

    FIELDS(fieldBall, gameBall, players, takerComponent)

protected:
    void OnStarted() override { startGameBallPosition = gameBall->transform->Position(); }

private:
    Ref<Object> fieldBall, gameBall;
    Vec3 startGameBallPosition;
};

} // namespace Location::SportClub
