#include "game/NeedLog.h"

#include "engine/draw/Pictures.h"
#include "engine/sound/SoundSource.h"
#include "framework/scenes/SceneLoader.h"

#include <cstdio>

using Engine::Pictures, Engine::Scene, Engine::SoundSource;

NeedLog::NeedLog() {
    for (const std::string& name : KOZ::SceneLoader::All())
        if (KOZ::SceneLoader::SceneExistInBuild(name))
            std::printf("%s 0 scene %s\n", name.c_str(), name.c_str());
    Pictures::onRead = [this](const std::string& name) {
        std::lock_guard guard(lock);
        read.push_back(name);
    };
}

NeedLog::~NeedLog() { Pictures::onRead = nullptr; }

void NeedLog::EndFrame() {
    std::vector<std::string> names;
    {
        std::lock_guard guard(lock);
        names.swap(read);
    }
    for (const std::string& name : names) Tell("pixels", name);
    for (const auto& [name, isInView] : Pictures::Loaded())
        if (isInView) Tell("picture", name);
    for (const Ref<SoundSource>& source : World::FindAll<SoundSource>())
        if (source->IsPlaying() && source->clip) Tell("sound", source->clip->path);
}

void NeedLog::End() {
    for (const auto& [name, isInView] : Pictures::Loaded()) Tell("held", name);
    for (const Ref<SoundSource>& source : World::FindAll<SoundSource>(true))
        if (source->clip) Tell("heard", source->clip->path);
}

/// Without a window nobody else reads pixels: what is drawn is only placed.
void NeedLog::Tell(const char* kind, const std::string& name) {
    const Ref<Scene> active = Scene::Active();
    if (!active) return;
    if (active->name != scene) {
        scene = active->name;
        told.clear();
    }
    if (told.insert({kind, name}).second)
        std::printf("%s %.2f %s %s\n", scene.c_str(), active->Age(), kind, name.c_str());
}
