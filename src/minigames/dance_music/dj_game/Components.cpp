/*
 * Registers the DJ game's components and its Track asset through one function at global scope.
 */
#include "engine/objects/Class.h"

namespace RurerEdar::DJGame {
COMPONENT_LIST(RegisterDJGame, DJGameController, Track, TrackManager, Line, SoundItem, NoteButton, LaneFloor,
               SoundSlider, ScoreController, DoubledSlider)
}

void RegisterMinigamesDanceMusicDjGame() { RurerEdar::DJGame::RegisterDJGame(); }
