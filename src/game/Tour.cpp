#include "game/Tour.h"

#include "framework/scenes/SceneLoader.h"

using KOZ::SceneLoader;

static bool OnlyLeadsOn(const std::string& scene) {
    return scene == SceneLoader::zeroScene || scene == Engine::EnumName(KOZ::Scenes::Loading);
}

Tour::Tour(double secondsEach, const std::string& first) : secondsEach(secondsEach) {
    for (const std::string& scene : SceneLoader::All())
        if (SceneLoader::SceneExistInBuild(scene) && !OnlyLeadsOn(scene)) scenes.push_back(scene);
    std::ranges::rotate(scenes, std::ranges::find(scenes, first));
}
