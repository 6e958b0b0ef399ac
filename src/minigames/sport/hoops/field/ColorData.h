#pragma once

#include "engine/Engine.h"

namespace Game::SportClub::Hoops::Scripts {

/// The five colours that hoops and buttons share. Both questions throw for what is not among them.
class ColorData {
public:
    Color GetColor(int id) const;
    int GetID(Color color) const;
};

} // namespace Game::SportClub::Hoops::Scripts
