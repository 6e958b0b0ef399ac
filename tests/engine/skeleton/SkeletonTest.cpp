#include "engine/skeleton/AnimationState.h"
#include "engine/skeleton/RigText.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"
#include "engine/device/Random.h"

#include <gmock/gmock.h>

using namespace Engine;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// An arm on a body. Seen from the side it stands elsewhere and is drawn behind.
constexpr std::string_view armText = R"(rig 1
views front side
mix 0
bone body -  0 1 0 1 1  0 1 0 1 1
bone arm 0   2 0 90 1 1  0 0 0 1 1
bone hand 1  1 0 0 1 1  1 0 0 1 1
slot shirt 0 shirt
slot glove 2 glove
slot cup 2 cup
draw 0 0 1 2
draw 0 1 0 2
draw 1 1 0 2
draw 1 0 1 2
picture red_shirt
picture blue_shirt
picture blue_shirt_side
picture glove
picture cup_a
picture cup_b
picture fist
skin red -
entry 0 shirt red_shirt 0 0
skin blue -
entry 0 shirt blue_shirt 1 2
entry 1 glove glove 3 3
entry 1 glove.fist fist 6 6
skin cups -
entry 2 cup cup_a 4 4
entry 2 cup.b cup_b 5 5
skin side_head 1
skin bare -
hides 1
skin null -
animation bend 2
key 0 1 turn 0 0 0 2 90 0
key 1 1 turn 0 0 0 2 10 0
event 0 start
event 1 middle
event 2 end
animation lift 1
key 0 2 move 0 0 0 0 0 1 0 0 0 4
animation point 1
key 0 1 turn 0 -90 0
show 0 1 glove.fist
show 0 0 shirt.unknown
order 0 1
animation wave 1
key 0 2 turn 0 45 0
)";

std::shared_ptr<const Rig> Arm(float mix = 0) {
    auto rig = ReadRig(
        armText, [](int line, const std::string& problem) { ADD_FAILURE() << line << ": " << problem; });
    if (mix == 0) return rig;
    auto mixed = std::make_shared<Rig>(*rig);
    mixed->mix = mix;
    return mixed;
}

struct Doll {
    std::shared_ptr<const Rig> rig;
    Skeleton skeleton{rig};
    AnimationState state{rig};

    explicit Doll(std::shared_ptr<const Rig> rig = Arm()) : rig(std::move(rig)) {}

    void Wear(std::initializer_list<const char*> names) {
        auto skin = std::make_shared<Skin>("Skin");
        for (const char* name : names) skin->Add(*rig->FindSkin(name));
        skeleton.SetSkin(skin);
        skeleton.SlotsToSetup();
    }
    void Run(float seconds) {
        state.Update(seconds);
        state.Apply(skeleton);
    }
    std::vector<std::string> Pictures() const {
        std::vector<std::string> names;
        skeleton.ForEachDrawn(
            [&](const Skeleton::Drawn& drawn) { names.push_back(rig->pictures[drawn.picture]); });
        return names;
    }
    Vec2 Hand() const { return skeleton.PlaceOf(2).at; }
    float Turn() const { return skeleton.PlaceOf(1).Turn(); }
};

void ExpectNear(Vec2 is, Vec2 wanted) {
    EXPECT_NEAR(is.x, wanted.x, 1e-4);
    EXPECT_NEAR(is.y, wanted.y, 1e-4);
}

/// Writes down who completes and which events come.
struct Listener : Tracked {
    std::vector<std::string> heard;
    explicit Listener(AnimationState& state) {
        state.completed.Add(this, [this](TrackEntry& entry) { heard.push_back(entry.Name() + " done"); });
        state.eventCame.Add(this, [this](TrackEntry&, const std::string& name) { heard.push_back(name); });
    }
    std::vector<std::string> Take() { return std::exchange(heard, {}); }
};

} // namespace

TEST(Skeleton, BonesFollowTheirParents) {
    Doll doll;
    ExpectNear(doll.Hand(), {2, 2}); // the arm stands at (2, 1) and points up
    doll.state.Set(0, "bend", false);
    doll.Run(2);
    ExpectNear(doll.Hand(), {1, 1}); // bent by a further 90 degrees
    doll.state.Set(0, "lift", false);
    doll.Run(0.5f);
    ExpectNear(doll.Hand(), {2.5f, 2}); // half way in time the curve has swung back by 4 / 8
}

TEST(Skeleton, ShowsWhatIsWorn) {
    Doll doll;
    EXPECT_THAT(doll.Pictures(), ElementsAre());
    doll.Wear({"red", "blue"});
    EXPECT_THAT(doll.Pictures(), ElementsAre("blue_shirt", "glove"));
    doll.Wear({"blue", "red"});
    EXPECT_THAT(doll.Pictures(), ElementsAre("red_shirt", "glove"));
    doll.Wear({"blue", "side_head"});
    EXPECT_THAT(doll.Pictures(), ElementsAre("glove", "blue_shirt_side"));
    doll.Wear({"bare", "blue"});
    EXPECT_THAT(doll.Pictures(), ElementsAre("blue_shirt_side")); // still seen from the side
    doll.skeleton.SetSkin(nullptr);
    EXPECT_THAT(doll.Pictures(), ElementsAre());
}

TEST(Skeleton, PicksOneOfSeveralPictures) {
    Doll doll;
    doll.Wear({"cups"});
    auto cups = doll.rig->FindSkin("cups")->EntriesOf(doll.rig->FindSlot("cup"));
    ASSERT_EQ(cups.size(), 2u);
    doll.skeleton.Show("cup", cups[1].placeholder);
    doll.Run(0);
    EXPECT_THAT(doll.Pictures(), ElementsAre("cup_b"));
    EXPECT_EQ(doll.skeleton.Shown(2)->attachment, "cup_b");
    doll.skeleton.Show("cup", "");
    EXPECT_THAT(doll.Pictures(), ElementsAre());
    doll.skeleton.Show("no such slot", "cup");
    doll.skeleton.SlotsToSetup();
    EXPECT_THAT(doll.Pictures(), ElementsAre("cup_a"));
}

TEST(Skeleton, HidesAndTintsSlots) {
    Doll doll;
    doll.Wear({"blue", "cups"});
    EXPECT_THAT(doll.Pictures(), ElementsAre("blue_shirt", "glove", "cup_a"));
    doll.skeleton.SetSlotAlpha("shirt", 0);
    doll.skeleton.SetSlotAlpha("no such slot", 0);
    EXPECT_THAT(doll.Pictures(), ElementsAre("glove", "cup_a"));
    doll.skeleton.SlotsToSetup();
    doll.skeleton.HideBetween("shirt", "cup");
    EXPECT_THAT(doll.Pictures(), ElementsAre("cup_a"));
    doll.skeleton.HideBetween("shirt", "no such slot");
    EXPECT_THAT(doll.Pictures(), ElementsAre("blue_shirt", "glove", "cup_a"));
}

TEST(Skeleton, AnimationsChangePicturesAndDrawingOrder) {
    Doll doll;
    doll.Wear({"blue"});
    doll.state.Set(0, "point", true);
    doll.Run(0.1f);
    EXPECT_THAT(doll.Pictures(), ElementsAre("fist", "blue_shirt"));
    doll.state.Set(0, "bend", true);
    doll.Run(0.1f);
    EXPECT_THAT(doll.Pictures(), ElementsAre("blue_shirt", "glove"));
}

TEST(AnimationState, HigherTracksMoveOnlyTheirBones) {
    Doll doll;
    doll.state.Set(0, "point", true);
    doll.state.Set(1, "wave", true);
    doll.Run(0.1f);
    EXPECT_NEAR(doll.Turn(), 0, 1e-3);
    EXPECT_NEAR(doll.skeleton.PlaceOf(2).Turn(), 45, 1e-3);
    doll.state.Clear(1);
    doll.Run(0);
    EXPECT_NEAR(doll.skeleton.PlaceOf(2).Turn(), 0, 1e-3);
}

TEST(AnimationState, MixesFromWhatWasSeen) {
    Doll doll(Arm(1));
    doll.state.Set(0, "point", true);
    doll.Run(0);
    EXPECT_NEAR(doll.Turn(), 0, 1e-3); // the first one shows at once
    doll.state.Set(0, "lift", true);
    doll.Run(0);
    EXPECT_NEAR(doll.Turn(), 0, 1e-3);
    doll.Run(0.5f);
    EXPECT_NEAR(doll.Turn(), 45, 1e-3);
    doll.state.FadeOut(0, 0.2f); // from the half-mixed pose
    doll.Run(0.1f);
    EXPECT_NEAR(doll.Turn(), 67.5f, 1e-3);
    EXPECT_FALSE(doll.state.Current(0));
    doll.Run(0.2f);
    EXPECT_NEAR(doll.Turn(), 90, 1e-3);
}

TEST(AnimationState, TellsEventsAndEnds) {
    Doll doll;
    Listener listener(doll.state);
    doll.state.Set(0, "bend", false);
    doll.Run(1);
    EXPECT_THAT(listener.Take(), ElementsAre("start"));
    doll.Run(5);
    EXPECT_THAT(listener.Take(), ElementsAre("middle", "end", "bend done"));
    doll.Run(5);
    EXPECT_THAT(listener.Take(), ElementsAre());
    ExpectNear(doll.Hand(), {1, 1}); // holds its last pose

    doll.state.Set(0, "lift", true);
    doll.Run(2.5f);
    EXPECT_THAT(listener.Take(), ElementsAre("lift done", "lift done"));
    EXPECT_NEAR(doll.state.Current(0)->Time(), 0.5f, 1e-4);
}

TEST(AnimationState, AReplacedEntryIsSilent) {
    Doll doll;
    Listener listener(doll.state);
    Ref<TrackEntry> bend = doll.state.Set(0, "bend", false);
    bend->completed.Add(&listener, [&](TrackEntry&) { listener.heard.push_back("told"); });
    doll.Run(1.5f);
    listener.Take();
    doll.state.Set(0, "point", false);
    doll.Run(10);
    EXPECT_THAT(listener.Take(), ElementsAre("point done"));
    EXPECT_FLOAT_EQ(bend->Time(), 1.5f); // may still be asked
}

TEST(AnimationState, AListenerMaySetTheNext) {
    Doll doll;
    Listener listener(doll.state);
    doll.state.Set(0, "lift", true)->completed.Add(&listener, [&](TrackEntry&) {
        doll.state.Set(0, "bend", false);
    });
    doll.Run(1.5f);
    // "lift" was replaced before the whole state could tell of it, and "bend" had the rest of the time.
    EXPECT_THAT(listener.Take(), ElementsAre("start"));
    EXPECT_FLOAT_EQ(doll.state.Current(0)->Time(), 0.5f);
}

TEST(AnimationState, QueueAndTimeScale) {
    Doll doll;
    doll.state.Set(0, "lift", true);
    doll.Run(0.25f);
    doll.state.Add(0, "bend", false)->timeScale = 2;
    doll.state.Add(0, "point", true, 0.5f);
    doll.Run(0.5f);
    EXPECT_EQ(doll.state.Current(0)->Name(), "lift");
    doll.Run(0.5f); // the loop ended 0.25 s ago
    EXPECT_EQ(doll.state.Current(0)->Name(), "bend");
    EXPECT_FLOAT_EQ(doll.state.Current(0)->Time(), 0.5f);
    doll.state.timeScale = 0;
    doll.Run(100);
    EXPECT_FLOAT_EQ(doll.state.Current(0)->Time(), 0.5f);
    doll.state.timeScale = 1;
    doll.Run(1.2f); // 0.75 s to its end, 0.5 s of waiting
    EXPECT_EQ(doll.state.Current(0)->Name(), "bend");
    doll.Run(0.1f);
    EXPECT_EQ(doll.state.Current(0)->Name(), "point");
}

TEST(AnimationState, AnUnknownAnimationChangesNothingButCompletes) {
    Doll doll;
    Listener listener(doll.state);
    doll.state.Set(0, "point", true);
    const int warnings = Log::Counted().warnings;
    doll.state.Set(0, "no such animation", false);
    EXPECT_EQ(Log::Counted().warnings, warnings + 1);
    EXPECT_EQ(doll.state.Current(0)->Name(), "point");
    doll.Run(0.1f);
    EXPECT_THAT(listener.Take(), ElementsAre(" done"));
    doll.Run(0.1f);
    EXPECT_THAT(listener.Take(), ElementsAre());
}

TEST(RigText, WritesWhatItReads) {
    std::string once = WriteRig(*Arm());
    auto rig =
        ReadRig(once, [](int line, const std::string& problem) { ADD_FAILURE() << line << ": " << problem; });
    EXPECT_EQ(WriteRig(*rig), once);
    EXPECT_THAT(once, HasSubstr("key 1 1 turn 0 0 0 2 10 0\n"));
    EXPECT_THAT(once, HasSubstr("entry 0 shirt blue_shirt 1 2\n"));
}

TEST(RigText, ABadLineCostsOneThing) {
    std::string text(armText);
    text.replace(text.find("0 1 0 1 1\n"), 9, "0 1 0 x 1");
    text += "slot hat 77 hat\n";
    std::vector<std::string> problems;
    auto rig = ReadRig(
        text, [&](int line, const std::string& problem) { problems.push_back(Text(line, ": ", problem)); });
    EXPECT_THAT(problems, ElementsAre("4: \"x\" is no number; left out", "49: no bone \"77\"; left out"));
    ASSERT_TRUE(rig);
    EXPECT_EQ(rig->pictures[3], "glove");
}

TEST(RigText, SurvivesAnyDamage) {
    Random::Seed(4);
    for (int round = 0; round < 3000; ++round) {
        std::string text(armText);
        for (int i = Random::Int(1, 6); i > 0; --i) {
            size_t at = Random::Int(12, int(text.size()));
            if (Random::Int(0, 4) == 0)
                text.erase(at, Random::Int(1, 200));
            else
                text[at] = "0123456789-. \nxe"[Random::Int(0, 16)];
            if (text.size() < 100) break;
        }
        auto rig = ReadRig(text, [](int, const std::string&) {});
        if (!rig) continue;
        Doll doll(rig);
        for (const auto& skin : rig->skins) doll.skeleton.SetSkin(skin);
        doll.skeleton.SlotsToSetup();
        for (const RigAnimation& animation : rig->animations) {
            doll.state.Set(0, animation.name, true);
            doll.Run(0.4f);
            doll.Pictures();
        }
    }
}
