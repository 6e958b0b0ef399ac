#include "framework/panels/ButtonClickHandler.h"
#include "framework/panels/PointerClickBase.h"

#include "framework/Witness.h"

namespace KOZ {

namespace {

struct Bell : ButtonClickHandler {
    int rings = 0;
    void OnButtonClick() override { ++rings; }
};

struct Lights : ToggleButton {
    std::vector<bool> told;
    void OnValueChanged(bool on) override { told.push_back(on); }
};

} // namespace

TEST(Clicks, AreSwallowedByAButtonThatIsOff) {
    Engine::Play game(R"({ "Canvas": { "Canvas": {}, "children": {
        "Plain": { "at": [-100, 0], "size": [80, 80], "Image": {}, "PointerClickHandler": {} },
        "Off": { "at": [100, 0], "size": [80, 80], "Image": {}, "Button": { "interactable": false }, "PointerClickHandler": {} } } } })");
    Ref<Witness> witness = Object::New<Witness>("Witness");
    for (const char* name : {"Plain", "Off"})
        game.Get<PointerClickHandler>(name).click.Add(witness.Get(), &Witness::Hear);
    game.Tap("Off");
    EXPECT_EQ(witness->Count(), 0);
    game.Tap("Plain");
    EXPECT_EQ(witness->Count(), 1);
}

TEST(Clicks, ReachButtonsAndSwitchesThatGrowFromTheMiddle) {
    Engine::Play game(R"({ "Canvas": { "Canvas": {}, "children": {
        "Bell": { "at": [-100, 0], "size": [80, 40], "pivot": [0, 0], "scale": [2, 1, 1], "Image": {}, "Button": {} },
        "Lights": { "at": [200, 0], "size": [80, 80], "Image": {}, "Toggle": {} } } } })");
    Ref<Engine::Rectangle> rectangle = game["Bell"].Get<Engine::Rectangle>();
    const Vec3 corner = rectangle->WorldCorners()[0];
    Ref<Bell> bell = game["Bell"].Add<Bell>();
    Ref<Lights> lights = game["Lights"].Add<Lights>();
    EXPECT_EQ(rectangle->Pivot(), Vec2(0.5f, 0.5f));
    EXPECT_NEAR(rectangle->WorldCorners()[0].x, corner.x, 1e-3f);
    EXPECT_NEAR(rectangle->WorldCorners()[0].y, corner.y, 1e-3f);

    game.Tap("Bell");
    game.Tap("Lights");
    EXPECT_EQ(bell->rings, 1);
    lights->SetToggle(false);
    EXPECT_EQ(lights->told, (std::vector{true, false}));
}

TEST(Clicks, TellWhereTheFingerWas) {
    Engine::Play game(
        R"({ "Canvas": { "Canvas": {}, "anchors": "Fill", "Image": {}, "PointerClickHandler": {} } })");
    std::string story;
    auto& handler = game.Get<PointerClickHandler>("Canvas");
    handler.OnClick(
        {&handler, [&](auto* finger) { story += finger ? Text(finger->position.x, " ") : "none"; }});
    game.Tap({300, 200});
    handler.Click();
    EXPECT_EQ(story, "300 none");
}

} // namespace KOZ
