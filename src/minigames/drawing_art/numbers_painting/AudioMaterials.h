/*
 * Holds the names by which the painting game asks the audio code for its sounds. They are passed
 * on as plain strings to calls such as `PlaySound` and `PlayEffect`, so the compiler can't notice
 * a misspelt one; spaces and capitals belong to the name.
 */
#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

/// The game's sounds.
struct AudioMaterials {
    static constexpr const char* BOMB_FIRE = "Wick_bomb_2";
    static constexpr const char* BOMB_EXPLODE = "Sight shot";
    static constexpr const char* BOMB_APPEARANCE = "The appearance of the sight";
    static constexpr const char* BUCKET_USAGE = "32";
    static constexpr const char* BRUSH_USAGE = "magic_loop";
    static constexpr const char* CLICK_ON_BOOSTER = "PressedOnBuckets1";
    static constexpr const char* CHANGE_COLOR_NUMBER = "ChangeColor";
    static constexpr const char* OTHER_COLOR_NUMBER = "pop";
    static constexpr const char* SHEET_SWINGS = "paper";
    static constexpr const char* COMPLETE_PAINTING = "complete2";
    static constexpr const char* COMPLETE_COLOR_NUMBER = "slide Pre cotton";
    static constexpr const char* COMPLETE_COLOR_PART = "Click Painting Full animation";
};

} // namespace Game::DrawClub::NumbersPainting
