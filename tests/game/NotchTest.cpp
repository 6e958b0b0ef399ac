#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/ui/Control.h"
#include "engine/ui/HitTest.h"
#include "engine/ui/ScrollView.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/scene/ClubLessons.h"

#include <set>

using namespace Engine;
using KOZ::SceneLoader;

namespace {

/// 844 x 390 points; a notch or round corners at both sides, and a bar below that leads out of the game.
struct Notch : testing::Test {
    static constexpr float point = 2, side = 47 * point, below = 21 * point, bar = 11 * point; // pixels
    static constexpr float width = 844 * point, height = 390 * point;

    Notch() {
        Screen::Resize(int(width), int(height));
        Screen::safeArea = {side, below, width - 2 * side, height - below};
    }
    ~Notch() override { Screen::Resize(1280, 720); }

    /// The buttons that fingers meet there. A list that goes on to the right or below can be pulled out.
    static std::set<std::string> Covered() {
        std::set<std::string> buttons;
        const auto look = [&](Vec2 at, bool listsGoOn) {
            const UiHit hit = HitTest(at);
            if (!hit || !Rectangle::Of(*hit.object)->Contains(at)) return; // only its touch margin
            const auto button = hit.object->GetAbove<Control>();
            if (button && button->IsInteractable() && !(listsGoOn && button->GetAbove<ScrollView>()))
                buttons.insert(button->object->Path());
        };
        for (float y = 10; y < height; y += 20)
            for (const float x : {0.1f * side, 0.5f * side, 0.9f * side}) {
                look({x, y}, false);
                look({width - x, y}, true);
            }
        for (float x = 10; x < width; x += 20) look({x, bar}, true);
        return buttons;
    }
};

} // namespace

TEST_F(Notch, CoversNoButton) {
    const std::map<std::string, std::vector<const char*>> taps{
        {"SportClubLocation", {"/Club/UI/Toggle", "/Club/UI/Strip/Dolls/View/Content/New"}},
        {"MusicVideo", {"/Stories/New"}}};
    Opening opening;
    for (const char* lesson : Location::ClubLessons::all) opening.store.emplace_back(lesson, 1);
    for (const std::string& scene : SceneLoader::All()) {
        if (!SceneLoader::SceneExistInBuild(scene) || scene == SceneLoader::zeroScene) continue;
        opening.scene = scene;
        Play game(opening);
        game.Run(9); // the contestants have been presented
        EXPECT_EQ(Covered(), std::set<std::string>()) << scene;
        if (!taps.contains(scene)) continue;
        for (const char* thing : taps.at(scene)) {
            game.Touch(thing);
            game.Run(2);
            EXPECT_EQ(Covered(), std::set<std::string>()) << scene << " after " << thing;
        }
    }
}
