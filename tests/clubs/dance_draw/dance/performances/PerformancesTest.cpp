#include "../DeckZone.h"
#include "StartedSounds.h"
#include "clubs/dance_draw/dance/performances/DJTable.h"
#include "location/Club.h"

#include <gtest/gtest.h>

namespace Location::RurerEdar {
namespace {

struct DJTable : testing::Test, DeckZone {
    using DeckZone::Run;
    Object &table = At("Table"), &headphones = At("Table/Headphones1"), &hint = At("Table/Hint");
    PersonageController& ana = Bring(table);

    static bool Scratches() { return IsHeard("SFX_VUB_DJ_scratch"); }
    void Begin(PersonageController& doll) {
        ASSERT_TRUE(Carry(headphones, doll));
        ASSERT_TRUE(Carry(doll, table));
        ASSERT_TRUE(Scratches());
    }
    void TakeOff(PersonageController& doll) {
        CarryTo(doll, Vec2(table.transform->Position()) + Vec2{6, -1});
    }
    void Wish(PersonageController& doll) { doll.wishController->SetWishedTaker(*table.Get<ActivityTaker>()); }
    void ExpectFree(PersonageController& doll) {
        EXPECT_FALSE(Scratches());
        EXPECT_FALSE(doll.IsOnTaker());
        EXPECT_FALSE(doll.takerComponent->IsHasActivities());
        EXPECT_TRUE(At("Table/Console").IsShown());
        EXPECT_TRUE(RunUntil([&] { return doll.movementController->isMoving; }, 5));
    }
};

TEST_F(DJTable, InvitesWhileADollWearsHeadphones) {
    EXPECT_FALSE(hint.IsShown());
    ASSERT_TRUE(Carry(headphones, ana));
    EXPECT_TRUE(hint.IsShown());
    CarryTo(headphones, Vec2(table.transform->Position()) + Vec2{0, 6});
    EXPECT_FALSE(ana.takerComponent->IsHasActivities());
    EXPECT_FALSE(hint.IsShown());
}

TEST_F(DJTable, ASetTakesFiveSecondsAndCanBePlayedAgain) {
    for (int set = 0; set < 2; ++set) {
        Begin(ana);
        EXPECT_FALSE(At("Table/Console").IsShown());
        Run(4.5);
        EXPECT_TRUE(Scratches());
        Run(0.7);
        ExpectFree(ana);
    }
}

TEST_F(DJTable, SheWaitsForHeadphonesAndKeepsOthersOff) {
    ASSERT_TRUE(Carry(ana, table));
    Run(8);
    EXPECT_TRUE(ana.IsWishCloudShowed());
    EXPECT_FALSE(Scratches());
    EXPECT_FALSE(Carry(Bring(table), table));
    ASSERT_TRUE(Carry(headphones, ana));
    EXPECT_TRUE(Scratches());
    Run(5.2);
    ExpectFree(ana);
}

TEST_F(DJTable, WhoWaitsAsksAgainAfterASnack) {
    for (const auto& [place, tool] :
         {std::pair{"/Zones/Deck/Table", "/Zones/Deck/Table/Headphones1"},
          {"/Zones/Studio/Interview/Chair", "/Zones/Studio/Interview/Table/Microphone"}}) {
        SCOPED_TRACE(place);
        ASSERT_TRUE(Carry(ana, place) && Carry("/Zones/Bar/Counter/Banana", ana));
        EXPECT_FALSE(ana.IsWishCloudShowed());
        ASSERT_TRUE(RunUntil([&] { return !ana.takerComponent->IsHasActivities(); }, 15));
        Run(3);
        EXPECT_TRUE(ana.IsWishCloudShowed());
        EXPECT_TRUE(Carry(tool, ana));
        EXPECT_TRUE(Get<AGamePlace>(place).IsPlayed());
        Run(5.2);
        ExpectFree(ana);
    }
}

TEST_F(DJTable, WithHeadphonesSheGetsUpFromTheInterviewAndDancesOn) {
    ASSERT_TRUE(Carry(ana, "/Zones/Studio/Interview/Chair"));
    ASSERT_TRUE(Carry(headphones, ana));
    EXPECT_FALSE(ana.IsOnTaker());
    EXPECT_FALSE(RunUntil([&] { return ana.movementController->isMoving; }, 10));
    EXPECT_TRUE(ana.takerComponent->IsHasActivities());
}

TEST_F(DJTable, AWishedSetTakesTenSecondsAndPaysOnce) {
    const int before = Diamonds();
    Wish(ana);
    Begin(ana);
    Run(9);
    EXPECT_TRUE(Scratches());
    Run(2);
    ExpectFree(ana);
    Run(12);
    EXPECT_EQ(Diamonds(), before + PersonageController::wishReward);
}

TEST_F(DJTable, SecondHeadphonesDoNotKeepItGoingOnceSheIsTakenOff) {
    Begin(ana);
    EXPECT_FALSE(Carry(At("Table/Headphones2"), ana));
    TakeOff(ana);
    ExpectFree(ana);
    Begin(ana);
    Run(4.5);
    EXPECT_TRUE(Scratches());
}

TEST_F(DJTable, WhoWasTakenOffEarlyEndsNobodysSetWithHerNextWish) {
    const int before = Diamonds();
    Wish(ana);
    Begin(ana);
    TakeOff(ana);
    Begin(Bring(table));
    ana.StartFillCompleteIndicator(0.5f, ActivitiesTypes::None);
    Run(2);
    EXPECT_TRUE(Scratches());
    EXPECT_EQ(Diamonds(), before);
}

TEST_F(DJTable, WhoWearsItsHeadphonesToAnotherPlaceHasThatToHerself) {
    for (const auto place : {"/Zones/Deck/Pouf", "/Zones/Stage/LeftPlace", "/Zones/Band/Piano"}) {
        SCOPED_TRACE(place);
        TakeOff(ana);
        ASSERT_TRUE(Carry(headphones, ana));
        ASSERT_TRUE(Carry(ana, place));
        EXPECT_TRUE(Get<ActivityTaker>(place).isOccuped);
    }
    EXPECT_FALSE(PlaysClubMusic()); // her piano is heard
    EXPECT_FALSE(Carry(Bring("/Zones/Band/Piano"), "/Zones/Band/Piano"));
}

// ---- the interview ----

struct InterviewChair : testing::Test, Club {
    using Club::Run;
    InterviewChair()
        : Club(R"(
    "Chair": { "at": [5, -3.2], "BoxCollider": { "size": [2, 3], "trigger": true },
        "Location.RurerEdar.InterviewGameController": { "cameraActivity": "/Film", "players": [{ "fieldPlayer": "Sit" }] },
        "GamePlaceTaker": { "takerType": "INTERVIEW_CHAIR", "activityPosition": "Sit", "nearPosition": "Near" },
        "children": { "Sit": {}, "Near": { "at": [0, -0.8] } } },
    "Film": { "at": [-8, 3], "BoxCollider": { "trigger": true },
        "Location.RurerEdar.GameCameraViewActivity": { "controller": "." },
        "Location.RurerEdar.GameCameraViewController": { "cameraView": "View" },
        "children": { "View": { "active": false } } },
    "Microphone": { "at": [-5, 3], "BoxCollider": { "trigger": true },
        "Location.RurerEdar.MicrophoneActivity": { "activityType": "MICROPHONE", "indexDarg": 5 } })") {}

    PersonageController& ana = Add("Ana", 0);
    Object& view = *World::FindObject("Film")->Children().front();

    void Seat() { Drag(On(ana), "Chair"); }
    void Hand() { Drag("Microphone", On(ana)); }
};

TEST_F(InterviewChair, TheCameraRunsForFiveSecondsWhicheverComesFirst) {
    for (const bool sitsFirst : {true, false}) {
        SCOPED_TRACE(sitsFirst);
        sitsFirst ? Seat() : Hand();
        Run(1);
        EXPECT_EQ(ana.IsWishCloudShowed(), sitsFirst);
        EXPECT_FALSE(view.IsShown());
        sitsFirst ? Hand() : Seat();
        Run(4.5);
        EXPECT_TRUE(view.IsShown());
        Run(0.7);
        EXPECT_FALSE(view.IsShown());
        EXPECT_FALSE(ana.IsOnTaker());
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
        Run(1);
    }
    EXPECT_TRUE(WalksWithin(ana, 4));
}

TEST(InterviewWish, TakesTenSecondsAndPaysOnceWhicheverComesFirst) {
    for (const bool sitsFirst : {true, false}) {
        SCOPED_TRACE(sitsFirst);
        DeckZone club;
        const std::string corner = "/Zones/Studio/Interview/";
        auto& chair = club.Get<ActivityTaker>(corner + "Chair");
        auto& ana = club.Bring(chair);
        const int before = club.Diamonds();
        ana.wishController->SetWishedTaker(chair);
        if (sitsFirst) ASSERT_TRUE(club.Carry(ana, chair));
        ASSERT_TRUE(club.Carry(corner + "Table/Microphone", ana));
        if (!sitsFirst) ASSERT_TRUE(club.Carry(ana, chair));
        club.Run(9);
        EXPECT_TRUE(ana.IsOnTaker());
        club.Run(2);
        EXPECT_FALSE(ana.IsOnTaker() || ana.takerComponent->IsHasActivities());
        club.Run(12);
        EXPECT_EQ(club.Diamonds(), before + PersonageController::wishReward);
    }
}

TEST_F(InterviewChair, WhoIsTakenOffWhileSheWaitsAsksNoLonger) {
    const Engine::StartedSounds sounds;
    Seat();
    Run(1);
    Drag(On(ana), Point({-2, -2}));
    Run(1);
    EXPECT_FALSE(ana.IsWishCloudShowed());
    EXPECT_EQ(sounds.Count("FX SFX_tv_camera_off"), 0);
    Seat();
    EXPECT_TRUE(ana.IsOnTaker());
}

TEST_F(InterviewChair, TapsSwitchTheCamera) {
    Tap("Film");
    EXPECT_TRUE(view.IsShown());
    Tap("Film");
    EXPECT_FALSE(view.IsShown());
}

} // namespace
} // namespace Location::RurerEdar
