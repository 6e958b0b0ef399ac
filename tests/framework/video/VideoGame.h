#pragma once

#include "TemporaryFolder.h"
#include "WebServer.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/home/WebRequest.h"
#include "framework/Witness.h"
#include "framework/scenes/SceneLoader.h"

#include <gmock/gmock.h>

namespace KOZ::Video {

/// The game's own video scene and film, among three empty scenes, with a web server that has the film as
/// "page".
struct VideoGame : testing::Test {
    using Reachability = Engine::Device::Reachability;
    static constexpr float filmLasts = 14;
    static inline const std::string web = "https://127.0.0.1:1"; ///< only downloads are led to the server

    VideoGame() {
        for (const char* scene : {"Hall", "Yard", "Pool"}) own.Write(Text("scenes/", scene, ".json"), "{}");
        Engine::Folders::SetData(data.path);
        Engine::Folders::SetCache(own.path);
        Engine::WebRequest::reroute = [this](const std::string& url) {
            return server.root + url.substr(web.size());
        };
        Engine::Device::Replace().internet = [this] { return internet; };
        Begin();
    }
    ~VideoGame() override {
        game = nullptr;
        Engine::Content::SetFolders(folders);
        Engine::Folders::SetData({});
        Engine::Folders::SetCache({});
        Engine::WebRequest::reroute = nullptr;
        Engine::Device::Replace().internet = nullptr;
    }

    void Begin(const std::string& settings = "") {
        game = nullptr;
        own.Write("settings/ProjectSettings.json",
                  Text(R"({ "KOZSettingsData": { )", settings, R"( "first_scene_name": "Hall" } })"));
        std::vector<std::string> all = folders;
        all.insert(all.begin(), own.path);
        Engine::Content::SetFolders(all);
        game = std::make_unique<Engine::Play>();
        witness = Object::New<Witness>("Witness");
        witness->object->KeepAcrossScenes();
    }
    /// For what other threads do: frames take a moment of real time.
    bool Await(const std::function<bool()>& isTrue) {
        return game->RunUntil(
            [&] {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                return isTrue();
            },
            200);
    }
    bool Reaches(const char* scene) {
        return Await(
            [&] { return SceneLoader::GetCurrentSceneName() == scene && !SceneLoader::IsLoadingLevel(); });
    }

    const std::vector<std::string> folders = Engine::Content::Folders();
    const std::string film = ReadAll(Engine::Content::Find("videos/bunny.webm"));
    TemporaryFolder own, data;
    WebServer server{film};
    Reachability internet = Reachability::LocalNetwork;
    std::unique_ptr<Engine::Play> game;
    Ref<Witness> witness;
    LogLines log;
};

} // namespace KOZ::Video
