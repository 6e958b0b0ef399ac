#pragma once

#include "OwnContent.h"
#include "framework/Witness.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/scenes/ServiceFade.h"

namespace KOZ {

struct FadeWatcher : Engine::Tracked, IFadeCallbackReceiver {
    std::function<void()> onDark = [] {}, onBright = [] {};
    void OnScreenBeganToGetDark() override { onDark(); }
    void OnScreenBecameFullyVisible() override { onBright(); }
};

/// A small game with a hall, in which it starts, and two rooms. Fades take half a second.
struct SceneGame : testing::Test {
    OwnContent content{
        {"settings/ProjectSettings.json", R"({ "KOZSettingsData": { "first_scene_name": "Hall" } })"},
        {"templates/FadeScreen.json", R"({ "FadeScreen": {
            "anchors": "Fill", "Image": { "color": "#9A70F2" }, "Group": { "opacity": 0 }, "ServiceFade": {},
            "children": { "Bar": { "size": [100, 10], "Image": { "fill": "Right" }, "LoadingIndicator": {} } } } })"},
        {"scenes/InitScene.json", "{}"},
        {"scenes/Hall.json", R"({ "Lamp": {} })"},
        {"scenes/Map.json", R"({ "Clubs": {} })"},
        {"scenes/Soccer.json", R"({ "Ball": {} })"},
        {"scenes/Broken.json", R"({ "Ball": { )"}};
    Engine::Play game;
    LogLines log;

    static std::string Current() { return SceneLoader::GetCurrentSceneName(); }
    /// 0: the scene is seen and can be touched.
    static float Darkness() {
        Ref<ServiceFade> fade = ServiceFade::Instance();
        return fade && fade->IsShown() ? fade->Get<Engine::Group>()->opacity : 0;
    }
    bool HasError(std::string_view text) const {
        return log.Has(Log::Type::Error, Text("KOZ SceneLoader ► ", text));
    }
    /// Seconds until no change runs any more.
    double RunUntilDone(double longest = 5) {
        double passed = 0;
        for (; SceneLoader::IsLoadingLevel() && passed < longest; passed += 1.0 / 60) game.Frame();
        return passed;
    }
};

} // namespace KOZ
