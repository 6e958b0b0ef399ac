#include "metagame/minigame_frame/frame/GameExit.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/input/Fingers.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"

namespace Game::MiniGames {

using KOZ::SceneLoader;
using KOZ::Scenes;
using Scripts::Infrastructure::ScenesGetter;

COMPONENT(GameExit, Component, Back, Leave)

void GameExit::OnFrame() {
    if (Engine::Keys::IsPressed(Engine::Keys::back)) Back();
}

void GameExit::Back() {
    if (!SceneLoader::IsLoadingLevel()) onBack.Raise();
}

void GameExit::Leave() {
    if (!SceneLoader::IsLoadingLevel()) SceneLoader::SwitchViaEmpty(Destination());
}

Scenes GameExit::Destination() const {
    if (scene != Scenes::None) return scene;
    const LocationType club = Scripts::CharactersModule::CharacterTransferInfo::LocationType;
    return ScenesGetter::IsHasSceneByLocation(club) ? ScenesGetter::GetSceneByLocation(club) : Scenes::Map;
}

} // namespace Game::MiniGames
