#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::CharactersModule {

// clang-format off: nine of each club a line

/// Who a doll is: one that the player made, or one of those that come with the game, as content/dolls/masters.json
/// has them. Their names are parts of saved keys.
enum class Character : std::int32_t {
    Avatar = -1,
    Mira = 0, Timo, Yuna, Kofi, Elin, Samir, Nika, Tobi, Amina,
    Lina = 9, Rami, Alma, Jonas, Sanna, Haru, Noemi, Pavel, Ida,
    Vera = 18, Teo, Romy, Marco, Leila, Danil, Amara, Ruben, Nora,
    Tessa = 27, Omar, Dana, Anton, Rita, Ivo, Mona, Denis, Viktor,
    NONE,
};
// clang-format on

enum class CharacterType : std::int32_t { Avatar = 0, Master = 1 };

} // namespace Game::Scripts::CharactersModule
