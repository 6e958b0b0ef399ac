#include "engine/objects/Class.h"

namespace ZudoZizo::Snake {
COMPONENT_LIST(RegisterSnake, SnakeGameController, SnakeLesson, ChooseType, CountPanel, SaveResult, Borders,
               EdgeWarning, BordersActivator, Lifebuoy, ObjectSpawner, ObserverCamera, MiniMap, MiniMapView,
               Doll, Ball, BasePlayer, Player, Opponent, PlayerAnimation, PlayerMoving, SwimGuide,
               OpponentMoving, PlayerCollisions, PlayersSpawnerHandler, SnakeTail, Caster2D, Raycaster2D,
               Circlecaster2D, Score, ScoreTable, ResultVisualizer)
}

void RegisterMinigamesWaterSnake() { ZudoZizo::Snake::RegisterSnake(); }
