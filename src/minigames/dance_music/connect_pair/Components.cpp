#include "engine/objects/Class.h"

namespace Game::RurerEdar::ConnectPair {
COMPONENT_LIST(RegisterRules, RoundsDataProvider, CompositeSkinsHolder, DataRepository, MovesProgressBar, UI,
               GameFactory, Game, SceneInitializer, Tutorial)
COMPONENT_LIST(RegisterPresses, InputTypeHandler, PairInputTypeHandler, InputButtonClickHandler,
               BonusInputTypeHandler, PlusOneBonusInputTypeHandler, DiamondInputTypeHandler,
               FunInputTypeHandler, InputButtonBonusInitializer)
COMPONENT_LIST(RegisterRemote, SpriteChangeSelectable, SpriteSelectable, ColorChangeSelectable,
               CompositeSelectable, CharacterSkinSelectable, NotActiveInputButtonState, InputButton,
               InputButtonInitializer, VolumeSwitch, VolumeFader, ActivityButton, RemoteControl)
COMPONENT_LIST(RegisterStage, Character, Light, SpriteRendererColorIllumination, SpriteChangeLight,
               LightBlinking, LightRotation, Podium, WinEffect, DiscoBall, CompleteRoundPresentation,
               DiscoBallCommand, SpriteChangeLightCommand, BrokenLightCommand, ActivitiesInvoker,
               ActivityButtonsHandler, SceneMusic)
} // namespace Game::RurerEdar::ConnectPair

void RegisterMinigamesDanceMusicConnectPair() {
    Game::RurerEdar::ConnectPair::RegisterRules();
    Game::RurerEdar::ConnectPair::RegisterPresses();
    Game::RurerEdar::ConnectPair::RegisterRemote();
    Game::RurerEdar::ConnectPair::RegisterStage();
}
