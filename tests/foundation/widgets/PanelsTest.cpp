#include "Play.h"
#include "foundation/spare/widgets/ProgressBar.h"
#include "foundation/widgets/AskPanel.h"
#include "foundation/widgets/PanelMover.h"
#include "foundation/widgets/SelectableButton.h"
#include "foundation/widgets/ToggleGroupComponent.h"
#include "foundation/widgets/retractable/RetractableBase.h"

#include <gmock/gmock.h>

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct Panel : Play {
    explicit Panel(float showTime, float hideTime)
        : Play(Text(R"({ "Canvas": { "Canvas": {}, "children": { "Panel": { "size": [100, 100], "PanelMover":
            { "hideOnAwake": true, "hideX": -300, "hideTime": )",
                    hideTime, R"(, "showTime": )", showTime, " } } } } }")) {
        mover.OnShowEvent.Add(&links, [this] { heard.push_back("shown"); });
        mover.OnHideEvent.Add(&links, [this] { heard.push_back("hidden"); });
        Run(5);
        heard.clear();
    }
    float Place() const { return Rectangle::Of(*mover.object)->AnchoredPosition().x; }

    PanelMover& mover = Get<PanelMover>("Panel");
    std::vector<std::string> heard;
    Connections links;
};

} // namespace

TEST(PanelMover, SlidesAndTells) {
    Panel panel(0.5f, 1);
    EXPECT_EQ(panel.Place(), -300);
    panel.mover.ShowPanel();
    EXPECT_THAT(panel.heard, ElementsAre("shown"));
    panel.Run(0.6);
    EXPECT_EQ(panel.Place(), 0);
    panel.mover.HidePanel();
    panel.Run(0.8);
    EXPECT_THAT(panel.heard, ElementsAre("shown"));
    panel.Run(0.4);
    EXPECT_THAT(panel.heard, ElementsAre("shown", "hidden"));
}

TEST(PanelMover, TheLastCallDecidesWhereItRests) {
    Panel panel(2, 0.5f);
    panel.mover.ShowPanel();
    panel.Run(0.2);
    panel.mover.HidePanel(); // ends before the way in would have
    panel.Run(4);
    EXPECT_EQ(panel.Place(), -300);
    EXPECT_THAT(panel.heard, ElementsAre("shown", "hidden"));

    panel.heard.clear();
    panel.mover.ShowPanel();
    panel.Run(3);
    panel.mover.HidePanel();
    panel.Run(0.1);
    panel.mover.ShowPanel();
    panel.Run(4);
    EXPECT_EQ(panel.Place(), 0);
    EXPECT_THAT(panel.heard, ElementsAre("shown", "hidden", "shown"));
}

TEST(PanelMover, ToldTwiceToHideItTellsOnceItHasGone) {
    Panel panel(0, 1);
    panel.mover.ShowPanel();
    panel.Run(0.1);
    panel.mover.HidePanel();
    panel.Run(0.2);
    panel.mover.HidePanel();
    EXPECT_THAT(panel.heard, ElementsAre("shown"));
    panel.Run(2);
    EXPECT_THAT(panel.heard, ElementsAre("shown", "hidden"));
}

// ---- questions ----

namespace {

struct Question : Play {
    Question()
        : Play(R"({ "Canvas": { "Canvas": {}, "children": {
            "Shade": { "size": [900, 600], "Image": { "color": "#000000" } },
            "Dialog": { "size": [500, 300], "Image": {}, "children": {
                "Title": { "size": [400, 60], "at": [0, 90], "Label": {} },
                "Yes": { "size": [90, 90], "Image": {}, "Button": {} },
                "No": { "size": [90, 90], "Image": {}, "Button": {} } } } },
            "AskPanel": { "canvas": ".", "panelImage": "Dialog", "backgroundImage": "Shade", "titleText": "Dialog/Title",
                          "confirmButton": "Dialog/Yes", "cancelButton": "Dialog/No" } } })") {
        Frame();
    }
    Callback<> Answer(std::string answer) {
        return {&links, [this, answer] { heard.push_back(answer + (panel.Showing() ? " while open" : "")); }};
    }
    float X(const char* button) { return Rectangle::Of((*this)[button])->AnchoredPosition().x; }

    RurerEdar::MusicVideo::AskPanel& panel = Get<RurerEdar::MusicVideo::AskPanel>("Canvas");
    Canvas& canvas = Get<Canvas>("Canvas");
    std::vector<std::string> heard;
    Connections links;
};

} // namespace

TEST(AskPanel, AnswersOnceItHasBegunToClose) {
    Question ask;
    EXPECT_FALSE(ask.canvas.IsEnabled());
    ask.panel.Show("Sure?", ask.Answer("yes"), ask.Answer("no"));
    ask.panel.Show("Another?", ask.Answer("wrong"));
    EXPECT_EQ(ask.Get<Label>("Title").text, "Sure?");
    EXPECT_EQ(ask.X("Yes"), -100);
    EXPECT_EQ(ask.X("No"), 100);
    ask.Run(0.6);
    ask.Tap("Yes");
    EXPECT_THAT(ask.heard, ElementsAre("yes"));
    ask.Tap("Yes"); // while it goes
    ask.panel.Show("Too early?", ask.Answer("wrong"));
    ask.Run(0.6);
    EXPECT_FALSE(ask.canvas.IsEnabled());

    ask.panel.Show("Again?", ask.Answer("yes again"));
    ask.Run(0.6);
    ask.Tap("No");
    ask.Run(0.6);
    EXPECT_THAT(ask.heard, ElementsAre("yes"));
    ask.panel.Show("Well done");
    EXPECT_FALSE(ask["/Canvas/Dialog/No"].IsActive());
    EXPECT_EQ(ask.X("Yes"), 0);
    ask.Run(0.6);
    ask.Tap("Yes");
    ask.Run(0.6);
    EXPECT_FALSE(ask.canvas.IsEnabled());
}

TEST(RetractableButton, ActsAfterItsSqueeze) {
    Play game(
        R"({ "Canvas": { "Canvas": {}, "children": { "Theme": { "size": [100, 100], "scale": 2, "Image": {}, "Button": {},
        "RetractableButton": { "timeScale": 0.6, "showPos": [50, 0], "hidePos": [-400, 0] } } } } })");
    auto& button = game.Get<Additions::RetractableUI::RetractableButton>("Theme");
    int started = 0, clicked = 0, shown = 0;
    Connections links;
    button.OnStartClick.Add(&links, [&] { ++started; });
    button.OnClick.Add(&links, [&] { ++clicked; });
    game.Tap("Theme");
    game.Tap("Theme");
    EXPECT_EQ(started, 1);
    EXPECT_EQ(clicked, 0);
    game.Run(0.7);
    EXPECT_EQ(clicked, 1);
    EXPECT_EQ(button.transform->Scale().x, 2);
    game.Tap("Theme");
    EXPECT_EQ(started, 2);

    button.Show(0.3f, 1, {&links, [&] { ++shown; }});
    game.Run(0.7);
    EXPECT_EQ(shown, 1);
    EXPECT_EQ(Rectangle::Of(*button.object)->AnchoredPosition(), Vec2(50, 0));
}

TEST(ProgressBar, TellsOfFillsThatTakeTime) {
    Play game(R"({ "Canvas": { "Canvas": {}, "children": {
        "In": {}, "Out": { "at": [0, 400] },
        "Bar": { "size": [300, 40], "Image": {}, "UI.ProgressBar": { "progressBarTransform": ".", "fillImage": ".",
            "showPositionTransform": "/Canvas/In", "hidePositionTransform": "/Canvas/Out", "showInit": true } } } } })");
    auto& bar = game.Get<UI::ProgressBar>("Bar");
    int full = 0;
    Connections links;
    bar.OnCompleteMission.Add(&links, [&] { ++full; });
    game.Run(0.5);
    EXPECT_EQ(bar.transform->Position(), game["In"].transform->Position());
    bar.Fill(0.4f, 0);
    game.Run(0.5);
    EXPECT_EQ(game.Get<Image>("Bar").FillAmount(), 0.4f);
    EXPECT_EQ(full, 0);
    bar.Fill(1, 0.5f);
    game.Run(0.6);
    EXPECT_EQ(full, 1);
}

// ---- one of many ----

namespace {

struct Choice : Game::Scripts::Common::SelectableButton {
    int chosen = 0;
    void OnClick() override { ++chosen; }
};
COMPONENT(Choice, Game::Scripts::Common::SelectableButton)

} // namespace

TEST(SelectableButton, IsChosenWithinItsGroup) {
    RegisterChoice();
    Play game(R"({
        "Red": { "SelectedHighlight": {}, "Choice": { "groupID": 1, "selectedHighlight": "." } },
        "Blue": { "SelectedHighlight": {}, "Choice": { "groupID": 1, "selectedHighlight": "." } },
        "Hat": { "SelectedHighlight": {}, "Choice": { "groupID": 2, "selectedHighlight": "." } } })");
    const auto selected = [&] {
        std::string names;
        for (const char* name : {"Red", "Blue", "Hat"})
            if (game.Get<UISelect::SelectedHighlight>(name).IsSelected()) names += name;
        return names;
    };
    game.Get<Choice>("Hat").Click();
    game.Get<Choice>("Red").Click();
    EXPECT_EQ(selected(), "RedHat");
    game.Get<Choice>("Blue").ClickWithoutNotify();
    EXPECT_EQ(selected(), "BlueHat");
    EXPECT_EQ(game.Get<Choice>("Red").chosen, 1);
    EXPECT_EQ(game.Get<Choice>("Blue").chosen, 0);
}

TEST(ToggleGroupComponent, KeepsOneOn) {
    using namespace Game::Scripts::ToggleGroupModule;
    for (bool allowsNone : {false, true}) {
        Play game(Text(R"({ "Chords": { "ToggleGroupComponent": { "AllowSwitchOff": )", allowsNone, R"( } },
            "A": { "ToggleGroupMember": { "ToggleGroup": "/Chords" } }, "B": { "ToggleGroupMember": { "ToggleGroup": "/Chords" } } })"));
        std::vector<std::string> heard;
        Connections links;
        for (std::string name : {"A", "B"}) {
            auto& member = game.Get<ToggleGroupMember>(name);
            member.OnEnableSwitch.Add(&links, [&heard, name] { heard.push_back(name + " on"); });
            member.OnDisableSwitch.Add(&links, [&heard, name] { heard.push_back(name + " off"); });
        }
        game.Get<ToggleGroupMember>("A").Switch();
        game.Get<ToggleGroupMember>("B").Switch();
        EXPECT_THAT(heard, ElementsAre("A on", "A off", "B on"));
        heard.clear();
        game.Get<ToggleGroupMember>("B").Switch();
        if (allowsNone)
            EXPECT_THAT(heard, ElementsAre("B off"));
        else
            EXPECT_THAT(heard, IsEmpty());
        heard.clear();
        DestroyNow(&game["B"]);
        game.Get<ToggleGroupMember>("A").Switch();
        EXPECT_THAT(heard, ElementsAre("A on"));
    }
}
