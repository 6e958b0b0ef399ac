#pragma once

#include "location/core/doll/PersonageController.h"
#include "location/core/entrances/EntryPointController.h"

namespace Game::Tutorial {

/// After a club's lessons nothing says what comes next: until she has done it once, `WhatNext` shows her the
/// way to this entrance before all else.
///
/// From one zone it is too far to pull the picture: when she is back from the game there and first waits,
/// view and doll are brought to the entrance. Once ever.
class EntranceInvitation : public Component {
public:
    FIELDS(key, lesson, untilBought, entrance, line, journeyKey, farZone, view, place)

    Ref<Location::EntryPointController> entrance;
    std::string line; ///< comes with the hand

    /// No other lesson goes on, and it has not served yet.
    bool IsOpen() const;
    /// She would have to buy something there, and can't, since she has spent her diamonds on a doll, say.
    bool IsTooDear() const;
    /// It has served, or never will.
    void Close();
    /// For who waits: the journey begins, if it is due.
    void TravelIfFar();

protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    using Doll = Location::PersonageController;

    bool IsFar() const;
    Steps Travel();

    std::string key;          ///< is there once it has served
    std::string lesson;       ///< the key of the one that comes before
    bool untilBought = false; ///< until she has bought something; else until a doll is at an entrance

    std::string journeyKey; ///< is there once they were brought; none: they never are
    CabinetType farZone = CabinetType::NONE;
    Ref<Object> view;     ///< entrance and `place` are in view from there, on any screen
    Ref<Transform> place; ///< where she waits

    Ref<Doll> back; ///< who has come back from a game in this visit
};

} // namespace Game::Tutorial
