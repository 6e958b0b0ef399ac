#pragma once

#include "location/core/entrances/EntryPointController.h"

/// Chooses the game to which a club's hand leads, so that who follows it comes to know one after the other.
namespace Game::Tutorial::NextGame {

/// When a club opens: the game from which she comes, if she does, is the last one for now.
void NoteVisit();

/// The nearest entrance. If she was there last, that one of its two neighbours where she was longest ago, or
/// never, since the program's start: all others would be too far. None in a club without games.
Ref<Location::EntryPointController> Find();

} // namespace Game::Tutorial::NextGame
