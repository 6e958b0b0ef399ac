#include "characters/dolls/Loading.h"

#include "characters/dolls/CharacterConfig.h"
#include "engine/tween/Tween.h"
#include "framework/scenes/SceneLoader.h"

namespace Game::Scripts {

COMPONENT(Loading, Component)

constexpr float pause = 0.3f; // s after each skeleton, so that the bar is seen to move
constexpr float stay = 3;     // s before the menu

using CharactersModule::CharactersSkeletonDataAssetLoader;

void Loading::OnStarted() { Start(Prepare()); }

Steps Loading::Prepare() {
    std::vector<Ref<Engine::SkeletonData>> skeletons;
    for (const auto& config : CharactersSkeletonDataAssetLoader::Config().CharacterConfigs) {
        auto data = CharactersSkeletonDataAssetLoader::LoadSkeletonDataAsset(config.Character);
        if (data && std::ranges::count(skeletons, data) == 0) skeletons.push_back(data);
    }
    for (size_t i = 0; i < skeletons.size(); ++i) {
        if (skeletons[i]->IsReadable()) skeletons[i]->source = {}; // it has been read for good
        co_await Seconds(pause);
        UpdateProgressBar(float(i + 1) / float(skeletons.size()));
    }
    co_await Seconds(stay);
    KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::MainMenu);
}

void Loading::UpdateProgressBar(float progress) {
    const Vec2 size = sizeMin + (sizeMax - sizeMin) * std::clamp(progress, 0.f, 1.f);
    Engine::Tween::KillAll(progressBar);
    if (glide == 0)
        progressBar->SetSizeDelta(size);
    else
        Engine::Tween::To(progressBar, &Engine::Rectangle::SizeDelta, &Engine::Rectangle::SetSizeDelta, size,
                          glide);
}

} // namespace Game::Scripts
