#include "engine/objects/Class.h"

namespace Game::DrawClub::WaterColorSort {
COMPONENT_LIST(RegisterGlassware, Flask, FlaskModel, FlaskView, FlaskAnimator, ColorsData)
COMPONENT_LIST(RegisterLevels, LevelGeneratorBase, DefaultLevelGenerator, TutorialLevelGenerator,
               LevelGeneratorReplacer)
COMPONENT_LIST(RegisterGame, GameLogic, GameFactory, SceneInitializer, Tutorial)
} // namespace Game::DrawClub::WaterColorSort

void RegisterMinigamesDrawingArtWaterColourSort() {
    Game::DrawClub::WaterColorSort::RegisterGlassware();
    Game::DrawClub::WaterColorSort::RegisterLevels();
    Game::DrawClub::WaterColorSort::RegisterGame();
}
