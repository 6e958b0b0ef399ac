#pragma once

#include "location/life/games/AGamePlace.h"
#include "location/life/states/PlaceForms.h"

namespace Location {

/// She takes a slot of a game place, with nothing in her hands but what it is played with. Her wish waits for
/// the game.
///
///     places.Add({TakerType::RUGBY_PLACE}, Join(), LeaveGame());
class GamePlayerState : public ATakerState {
public:
    struct Row {
        bool takesNothing = false; ///< into her hands, while she is there
    };

    explicit GamePlayerState(PersonageController& doll, Row row) : ATakerState(doll), row(row) {}
    void Play(ActivityTaker& place) override;
    void StopPlay() override;

protected:
    /// She stands in her slot, without a cloud. Heirs may let her ask for what she lacks.
    virtual void OnJoined(AGamePlace& game) { game.StartGame(); }

private:
    Row row;
};

/// She leaves a game and walks off without the usual pause, after `longestPause` seconds at the latest.
class WalkOffState : public LeaveTakerState {
public:
    WalkOffState(PersonageController& doll, float longestPause)
        : LeaveTakerState(doll, {.way = Way::InPlace, .shine = false}), longestPause(longestPause) {}
    void Play(ActivityTaker& place) override;

private:
    float longestPause;
};

/// The game of the place that she is on, if it is one of that kind.
Ref<AGamePlace> GameAt(TakerType place, const PersonageController& doll);

inline auto Join(GamePlayerState::Row row = {}) { return StateOf<GamePlayerState>(row); }
inline auto LeaveGame() { return Leave({.way = Way::InPlace, .shine = false}); }
inline auto WalkOffWithin(float seconds) { return StateOf<WalkOffState>(seconds); }

} // namespace Location
