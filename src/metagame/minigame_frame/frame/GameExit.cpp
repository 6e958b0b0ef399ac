#include "metagame/minigame_frame/frame/GameExit.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/input/Fingers.h"
#include "engine/input/TapSeries.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/services/KeyListener.h"

namespace Game::MiniGames {

using KOZ::KeyListener;
using KOZ::SceneLoader;
using KOZ::Scenes;
using Scripts::Infrastructure::ScenesGetter;

COMPONENT(GameExit, Component, Back, Leave)

void GameExit::OnShown() { KeyListener::AddKey(Engine::Keys::back, {this, &GameExit::OnKey}); }
void GameExit::OnHidden() { KeyListener::Remove({this, &GameExit::OnKey}); }

void GameExit::OnKey(int key) {
    if (key == Engine::Keys::back) Back();
}

void GameExit::Back() {
    const int series = Engine::TapSeries::Number();
    if (SceneLoader::IsLoadingLevel() || series == served || !wish.Take()) return;
    served = series;
    onBack.Raise();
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
