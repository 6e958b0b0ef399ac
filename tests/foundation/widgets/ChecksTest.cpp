#include "Play.h"
#include "foundation/spare/widgets/checks/Examples.h"
#include "foundation/spare/widgets/retractable/RetractableScrollBar.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Additions::RetractableUI;
using testing::ElementsAre;

namespace {

struct Logged : Play {
    using Play::Play;
    ~Logged() override { Log::RemoveListener(listener); }
    std::string PictureOf(const Object& object) const { return object.Get<Image>()->sprite->Describe(); }

    std::vector<std::string> lines;
    int listener = Log::AddListener([this](const Log::Entry& entry) { lines.push_back(entry.text); });
};

struct Bar : Play {
    explicit Bar(int steps)
        : Play(Text(R"({ "Canvas": { "Canvas": {}, "children": { "Bar": { "Image": { "fillAmount": 0 },
            "StepByStepProgrgessBar": { "fill": ".", "stepPregab": "Step", "amount": )",
                    steps, R"( },
            "children": { "Step": { "image": "effects/star", "StepProgress": { "icon": "." } } } } } } })")) {
        bar.OnFillingBar.Add(&bar, [this] { ++filled; });
    }
    std::string Lit() const {
        std::string lit;
        for (const auto& step : bar.Steps()) lit += Text(step->transform->Scale().x);
        return lit;
    }
    float Fill() const { return bar.Get<Image>()->FillAmount(); }

    StepByStepProgrgessBar& bar = Get<StepByStepProgrgessBar>("Bar");
    int filled = 0;
};

} // namespace

TEST(RetractableScrollBar, TellsOnlyWhenItIsQuiteFull) {
    Bar game(1);
    int completed = 0;
    game.bar.SetProgress(0.999f, 0.2f, {&game.bar, [&] { ++completed; }});
    game.Run(0.3);
    EXPECT_EQ(game.filled, 0);
    EXPECT_EQ(completed, 1);
    game.bar.AddProgress(0.5f, 0.2f);
    game.Run(0.3);
    EXPECT_EQ(game.filled, 1);
}

TEST(StepByStepProgressBar, StepsAndFillAgreeHoweverQuicklyItChanges) {
    struct Case {
        int steps;
        std::vector<int> changes;
        const char* lit;
        float fill;
    };
    for (const Case& one : {Case{3, {1}, "100", 0.33f},
                            {3, {1, 1, 1}, "111", 0.99f},
                            {3, {3}, "111", 1},
                            {4, {1, 1, -1}, "1000", 0.25f},
                            {4, {9, -2}, "1100", 0.5f},
                            {4, {-1, 1}, "1000", 0.25f}})
        for (const double pause : {0.05, 1.0}) {
            Bar game(one.steps);
            for (int change : one.changes) game.bar.ChangeStepProgress(change), game.Run(pause);
            game.Run(1);
            EXPECT_EQ(game.Lit(), one.lit);
            EXPECT_FLOAT_EQ(game.Fill(), one.fill);
            game.bar.Reset();
            game.Run(1);
            EXPECT_EQ(game.Lit(), std::string(size_t(one.steps), '0'));
            EXPECT_EQ(game.Fill(), 0);
        }
}

TEST(CheckPanel, MarksTheOneBoxThatIsChosen) {
    Logged game(R"({
        "Star": { "picture": "effects/star", "ExampleItem": { "spriteRenderer": "." } },
        "Heart": { "picture": "effects/heart", "ExampleItem": { "spriteRenderer": "." } },
        "Canvas": { "Canvas": {}, "children": { "Panel": { "size": [400, 200], "HorizontalLayout": {},
            "ExampleItemPanel": { "content": ".", "exampleItems": ["/Star", "/Heart"] } } } } })");
    game.Run(0.1);
    const auto boxes = game["Panel"].Children();
    ASSERT_EQ(boxes.size(), 2u);
    game.Tap(*boxes[1]);
    game.Tap(*boxes[1]);
    EXPECT_EQ(game.PictureOf(*boxes[1]), "Image/CheckPanel/selectBox");
    game.Get<Checks::CheckPanel>("Panel").SetDefaultSelected(2);
    EXPECT_EQ(game.PictureOf(*boxes[0]), "Image/CheckPanel/selectBox");
    EXPECT_EQ(game.PictureOf(*boxes[1]), "Image/CheckPanel/defaultBox");
    std::erase_if(game.lines, [](const std::string& line) { return line.starts_with("sound "); });
    EXPECT_THAT(game.lines,
                ElementsAre("effects/heart", "effects/heart", "effects/star", "Выход за пределы листа"));
}

TEST(CheckBoxButtonPanel, BeginsWithItsFirstButtonAndFollowsTaps) {
    Logged game(
        R"({ "Canvas": { "Canvas": {}, "ExampleCheckBoxButtonPanel": { "boxButtons": ["A", "B"] }, "children": {
        "A": { "template": "Showroom/CheckButton" }, "B": { "template": "Showroom/CheckButton", "at": [200, 0] } } } })");
    game.Run(0.1);
    EXPECT_EQ(game.PictureOf(game["A"]), "Image/CheckPanel/selectButton");
    game.lines.clear();
    game.Tap("B");
    EXPECT_EQ(game.PictureOf(game["A"]), "Image/CheckPanel/defaultButton");
    EXPECT_EQ(game.PictureOf(game["B"]), "Image/CheckPanel/selectButton");
    EXPECT_EQ(std::ranges::count(game.lines, "Your Method"), 1);
}
