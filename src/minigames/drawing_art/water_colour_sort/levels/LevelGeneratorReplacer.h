#pragma once

#include "minigames/drawing_art/water_colour_sort/GameLogic.h"
#include "minigames/drawing_art/water_colour_sort/levels/TutorialLevelGenerator.h"

namespace Game::DrawClub::WaterColorSort {

/// Lets the game go on with levels by chance when the easy ones are used up.
class LevelGeneratorReplacer : public Component {
public:
    void OnCreated() override;

private:
    Ref<TutorialLevelGenerator> tutorialLevelGenerator;
    Ref<LevelGeneratorBase> defaultLevelGenerator;
    Ref<GameLogic> gameLogic;
    FIELDS(tutorialLevelGenerator, defaultLevelGenerator, gameLogic)
};

} // namespace Game::DrawClub::WaterColorSort
