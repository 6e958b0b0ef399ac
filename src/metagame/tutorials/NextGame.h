#pragma once

#include "location/core/entrances/EntryPointController.h"

/// Chooses the game to which a club's hand leads, so that who follows it comes to know one after the other,
/// and then the other clubs.
namespace Game::Tutorial::NextGame {

/// When she comes from there: it is the last one for now. `NONE` is the map.
void NoteVisit(CabinetType place);

/// The nearest entrance. If she was there last, that one of its two neighbours where she was longest ago, or
/// never, since the program's start: all others would be too far. None in a club without games.
Ref<Location::EntryPointController> Find();

/// She has been to all games of this club since the map.
bool IsMapNext();

} // namespace Game::Tutorial::NextGame
