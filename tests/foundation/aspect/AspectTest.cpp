#include "Play.h"
#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/ui/Rectangle.h"
#include "foundation/spare/areas/RectangleAreaObserver.h"

using namespace Engine;
using namespace Additions::Utils;

TEST(AspectAdjustment, FitsASceneToTheScreen) {
    const struct {
        int width, height;
        float share;
        std::string_view shown;
        float windowX, windowWidth;
    } screens[] = {
        {1920, 1080, 0, "Equals", 0.288f, 0.388f},    {1910, 1080, 0.021f, "Equals", 0.287f, 0.389f},
        {2400, 1080, 0, "Bigger", 0.32f, 0.33f},      {2880, 1080, 0, "Bigger", 0.288f, 0.388f},
        {1400, 900, 0.5f, "Smaller", 0.272f, 0.417f}, {1000, 1000, 1, "Smaller", 0.232f, 0.4895f}};
    for (const auto& screen : screens) {
        SCOPED_TRACE(screen.width);
        Play game(
            R"({ "Smaller": { "active": false }, "Bigger": { "active": false }, "Equals": { "active": false },
            "Page": { "active": false, "Camera": {}, "AspectCameraKeeper": {},
                "AspectAction": [
                    { "ratio": ["Smaller"], "onSelectedRatio": { "call": "/Smaller.SetActive", "with": true } },
                    { "onSelectedRatio": { "call": "/Bigger.SetActive", "with": true } },
                    { "ratio": ["Equals"], "onSelectedRatio": { "call": "/Equals.SetActive", "with": true } }],
                "children": { "Sign": { "at": [100, 0], "size": [10, 10], "AspectScale": { "targetScale": [3, 1] },
                                        "AspectAnchorPosition": { "targetAnchoredPosition": [200, 0] } },
                              "Lamp": { "at": [1, 5], "AspectPosition": { "targetPosition": [3, 5] } } } } })");
        Screen::Resize(screen.width, screen.height);
        const auto cameras = World::FindAll<Camera>(true);
        cameras.at(0)->object->SetActive(true);
        game.Frame();
        EXPECT_NEAR(game["Sign"].transform->Scale().x, 1 + 2 * screen.share, 0.01);
        EXPECT_NEAR(game["Lamp"].transform->LocalPosition().x, 1 + 2 * screen.share, 0.01);
        EXPECT_NEAR(game.Get<Engine::Rectangle>("Sign").AnchoredPosition().x, 100 + 100 * screen.share, 0.1);
        for (std::string_view name : {"Smaller", "Bigger", "Equals"}) {
            const Ref<Object> flag = World::FindObject(name);
            EXPECT_EQ(flag && flag->IsActive(), name == screen.shown) << name;
        }
        EXPECT_NEAR(cameras[0]->viewport.x, screen.windowX, 0.001);
        EXPECT_NEAR(cameras[0]->viewport.width, screen.windowWidth, 0.001);
    }
    Screen::Resize(1280, 720);
}

TEST(AspectAdjustment, APanelFollowsTheWindowUnlessItHasBeenMovedAway) {
    Play game(R"({ "Page": { "Canvas": {}, "children": {
        "Panel": { "anchors": "Right", "at": [-100, 0], "size": [10, 10], "AspectAnchorPosition": { "targetAnchoredPosition": [-200, 90] } } } } })");
    auto& panel = game.Get<Engine::Rectangle>("Panel");
    const auto resize = [&](int width, int height) {
        Display::Resize(width, height);
        game.Frame();
        return panel.AnchoredPosition();
    };
    EXPECT_LT(Distance(resize(1024, 768), {-200, 90}), 0.01f);
    EXPECT_LT(Distance(resize(1280, 720), {-100, 0}), 0.01f);
    panel.SetAnchoredPosition({300, 0});
    EXPECT_LT(Distance(resize(1024, 768), {300, 0}), 0.01f);
    Display::Resize(1280, 720);
}

TEST(RectangleArea, EachKindCountsFromItsOwnPlace) {
    Play game(R"({ "Room": { "at": [100, 0], "children": { "Rug": { "at": [1, 1],
        "RectangleArea": { "Width": 4, "Height": 6, "useCustomCenter": true, "center": [10, 0] },
        "RectangleAreaUI": { "Width": 2 }, "RectangleHeightLimitation": { "height": 1 } } } } })");
    EXPECT_EQ(game.Get<RectangleArea>("Rug").Rectangle(), Rect(9, -2, 4, 6));
    EXPECT_EQ(game.Get<RectangleAreaUI>("Rug").Rectangle(), Rect(100, 0.5f, 2, 1));
    EXPECT_EQ(game.Get<RectangleHeightLimitation>("Rug").Rectangle(), Rect(-1, -2, 4, 1));
}

TEST(RectangleAreaObserver, TellsThreeThingsAtMostOnceEach) {
    using Additions::Utils::Rectangle::RectTriggerObserver;
    Play game(R"({ "Rug": { "RectangleArea": { "Width": 4, "Height": 4 }, "RectangleAreaObserver": {} },
        "Stranger": { "CircleCollider": {}, "RectTriggerObserver": {} },
        "Toy": { "objectLayer": "Rect", "CircleCollider": {}, "RectTriggerObserver": {} } })");
    for (int i = 0; i < 3; ++i) Copy(game["Toy"]);
    const auto all = World::FindAll<RectTriggerObserver>();
    std::string news;
    for (const auto& one : all) {
        one->OnAreaEnter.Add(one.Get(), [&](RectangleArea&) { news += '+'; });
        one->OnAreaExit.Add(one.Get(), [&](RectangleArea&) { news += '-'; });
    }
    const auto oneInside = [&] {
        return *std::ranges::find_if(all, [](auto& one) { return one->OnRect(); });
    };
    game.Run(0.2);
    EXPECT_EQ(news, "+++");
    oneInside()->transform->SetX(9);
    game.Run(0.2);
    EXPECT_EQ(news, "++++-") << "the fourth takes its place";
    DestroyNow(oneInside()->object);
    game.Run(0.2);
    EXPECT_EQ(news, "++++-");
    EXPECT_FALSE(game.Get<RectTriggerObserver>("Stranger").OnRect());
}
