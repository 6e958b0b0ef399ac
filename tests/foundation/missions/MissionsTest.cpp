#include "Play.h"
#include "foundation/missions/MissionController.h"
#include "framework/scenes/SceneLoader.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Additions::Missions;

namespace {

std::string begun;

struct Chore : MissionBase {
    void Mission() override { begun += object->name; }
};
COMPONENT(Chore, MissionBase)

/// Four missions, A to D, under a controller.
struct Day : Play {
    Day(const std::string& controller, const std::string& fields)
        : Play(
              (RegisterChore(), begun.clear(),
               Text(R"({ "A": { "Chore": {} }, "B": { "Chore": {} }, "C": { "Chore": {} },
            "D": { "Chore": {} }, "Day": { ")",
                    controller, R"(": { "missionSequence": ["/A", "/B", "/C", "/D"], )", fields, " } } }"))) {
        Frame();
    }
    std::string Running() {
        std::string names;
        for (const Ref<Chore>& chore : World::FindAll<Chore>()) names += chore->object->name;
        return names;
    }
    void EndRunning() { World::Find<Chore>()->End(); }
};

} // namespace

TEST(MissionController, PlaysOneAfterTheOther) {
    Day day("MissionController", R"("Index": 1)");
    int ended = 0;
    Connections links;
    day.Get<MissionController>("Day").OnMissionEnded.Add(&links, [&] { ++ended; });
    EXPECT_EQ(day.Running(), "B");
    day.EndRunning();
    EXPECT_EQ(day.Running(), "C");
    day.EndRunning();
    day.EndRunning();
    EXPECT_EQ(day.Running(), "");
    EXPECT_EQ(begun, "BCD");
    EXPECT_EQ(ended, 3);
}

TEST(MissionControllerLooped, RepeatsItsLoopUntilItIsLeft) {
    using Looped = MissionControllerLooped;
    struct Case {
        const char* fields;
        int after; ///< so many missions have begun when `leave` is called
        void (Looped::*leave)();
        const char* order;
    };
    constexpr auto thrice = R"("loopEnterIndex": 1, "loopExitIndex": 2, "loopsCount": 3)";
    for (const Case& one : {
             Case{R"("loopsCount": 0)", 0, nullptr, "ABCD"},
             {thrice, 0, nullptr, "ABCBCBCD"},
             {R"("loopEnterIndex": 1, "loopExitIndex": 1, "loopsCount": 2)", 0, nullptr, "ABBCD"},
             {thrice, 2, &Looped::SoftExitFromLoop, "ABCD"},
             {thrice, 4, &Looped::ExitFromLoop, "ABCBD"},
             {thrice, 2, &Looped::HardExitFromLoop, "ABD"},
         }) {
        Day day("MissionControllerLooped", one.fields);
        Looped& controller = day.Get<Looped>("Day");
        for (int i = 0; i < 20 && day.Running() != ""; ++i) {
            if (one.leave && int(begun.size()) == one.after) {
                (controller.*one.leave)();
                if (one.leave == &Looped::HardExitFromLoop) continue; // the next one runs already
            }
            day.EndRunning();
        }
        EXPECT_EQ(begun, one.order);
    }
}

TEST(MissionControllerLooped, LeavesTheSceneAtTheEnd) {
    Day day("MissionControllerLooped",
            R"("useDonePanel": false, "nextScene": "Map", "delayAfterLastMission": 1)");
    for (int i = 0; i < 4; ++i) day.EndRunning();
    day.Run(0.9);
    EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    day.Run(0.2);
    EXPECT_EQ(KOZ::SceneLoader::GetTargetSceneName(), "Map");
}

TEST(MissionController, TakesTheActiveMissionsBelowItAndFindsThemByTheirExactClass) {
    RegisterChore();
    begun.clear();
    Play game(R"({ "Day": { "MissionController": {}, "children": {
        "A": { "Chore": {} }, "B": { "Chore": {}, "active": false }, "C": { "Chore": {} } } } })");
    auto& day = game.Get<MissionController>("Day");
    day.GetMissionInChildrenObjects();
    game.Frame();
    EXPECT_FALSE(day.GetMission<MissionBase>());
    day.GetMission<Chore>()->DisableMission();
    EXPECT_EQ(begun, "AC");
}
