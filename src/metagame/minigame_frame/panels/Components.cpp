#include "engine/objects/Class.h"

namespace Game::WinPanelModule::Scripts {

COMPONENT_LIST(RegisterEndPanels, SequenceOperator, LastLookOperation, AppearanceSequenceOperation,
               RewardPreview, MultiplierRewardButton, DiamondsAccrualEffect, ScoreContainer, WinPanelBase,
               LeaderboardWinPanel, PanelDoll, EndPanelPictures)

} // namespace Game::WinPanelModule::Scripts
