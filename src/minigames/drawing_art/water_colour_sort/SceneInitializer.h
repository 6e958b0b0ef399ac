#pragma once

#include "minigames/drawing_art/water_colour_sort/GameLogic.h"

namespace Game::DrawClub::WaterColorSort {

/// Begins the game: the very first one with the easy levels.
class SceneInitializer : public Component {
public:
    void OnStarted() override;

private:
    Ref<GameLogic> gameLogic;
    Ref<Tutorial> tutorial;
    Ref<LevelGeneratorBase> tutorialLevelGenerator, defaultLevelGenerator;
    FIELDS(gameLogic, tutorial, tutorialLevelGenerator, defaultLevelGenerator)
};

} // namespace Game::DrawClub::WaterColorSort
