// The part of Play that opens real scenes; it needs more than the engine.

#include "Play.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/Resource.h"
#include "framework/scenes/SceneLoader.h"

namespace Engine {

using KOZ::SceneLoader;

static void OpenStore(const Opening& opening) {
    if (!opening.keepsStore) Preferences::Open();
    for (const auto& [key, value] : opening.store) {
        if (const int* number = std::get_if<int>(&value))
            Preferences::SetInt(key, *number);
        else
            Preferences::SetString(key, std::get<std::string>(value));
    }
    GameResources::ResourceSystem::Reload();
}

Play::Play(const Opening& opening) {
    if (!SceneLoader::SceneExistInBuild(opening.scene))
        throw std::invalid_argument(Text("no scene \"", opening.scene, "\""));
    Prepare(opening.seed);
    OpenStore(opening);
    Game::Scripts::CharactersModule::CharacterTransferInfo::Preset(opening.character, opening.club,
                                                                   opening.entrance, opening.scene);
    SceneLoader::startScene = opening.scene;
    Scene::SetList(SceneLoader::All());
    Scene::Load(0);
    RunUntil([&] { return SceneLoader::GetCurrentSceneName() == opening.scene; });
    SceneLoader::startScene = "";
    RunUntil([] { return !SceneLoader::IsLoadingLevel(); });
    LayThumb();
}

bool Play::RunUntilScene(std::string_view scene, double longest) {
    return RunUntil(
        [&] { return SceneLoader::GetCurrentSceneName() == scene && !SceneLoader::IsLoadingLevel(); },
        longest);
}

} // namespace Engine
