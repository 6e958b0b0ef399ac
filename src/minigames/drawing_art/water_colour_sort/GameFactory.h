#pragma once

#include "minigames/drawing_art/water_colour_sort/flask/Flask.h"

namespace Game::DrawClub::WaterColorSort {

/// Makes the flasks.
class GameFactory : public Component {
public:
    Ref<Flask> CreateFlask() const { return Copy(*flaskTemplate); }

private:
    Ref<Flask> flaskTemplate;
    FIELDS(flaskTemplate)
};

} // namespace Game::DrawClub::WaterColorSort
