#include "engine/objects/Class.h"

namespace Game::SportClub::Hoops::Scripts {
COMPONENT_LIST(RegisterHoops, SceneInitializer, GameFactory, GameProcess, RaceView, EnemyGameProcess,
               Character, HoopsFactory, Hoop, VisibilityReader, Bonus, TimerBonus, TimerBonusFactory,
               EndlessObject, Parallax, UI, UiInputsSystem, InputButton, InputPanel, ScoreView, TimerView)
}

void RegisterMinigamesSportHoops() { Game::SportClub::Hoops::Scripts::RegisterHoops(); }
