#include "StatesClub.h"

#include "location/life/games/GamePlayerState.h"

namespace Location {

/// Begins when all slots are taken and somebody has the ball, and takes 3 s; wishes take 5.
class TestCourt : public AGamePlace {
public:
    int started = 0, finished = 0, resets = 0;

    TestCourt() : AGamePlace({.items = {ActivityType::FOOT_BALL}}) {}
    void StartGame() override {
        if (Players().size() == players.size() && GetPreparedPlayersCount() > 0) RunGame(Game());
    }

private:
    Steps Game() {
        ++started;
        const bool isWished = ConnectWishes(5);
        HideItemOf(*GetPlayer(nullptr, true));
        co_await Seconds(3);
        ++finished;
        if (!isWished) FinalActions();
    }
    void ResetGame() override { ++resets; }
};
COMPONENT(TestCourt, AGamePlace)

constexpr auto twoSlots = R"({ "fieldPlayer": "Left", "playerHint": "Left/LeftHint" },
                             { "fieldPlayer": "Right", "playerHint": "Right/RightHint" })";
constexpr auto oneSlot = R"({ "fieldPlayer": "Left", "playerHint": "Left/LeftHint" })";

class Court : public StatesClub {
public:
    explicit Court(const char* slots = twoSlots)
        : StatesClub(Scene(slots)), game(Get<TestCourt>("Place")), ana(Add("Ana", -3)), bea(Add("Bea", -6)) {
        ana.movementController->isCanMove = bea.movementController->isCanMove = false;
    }

    void Fill() {
        Hand(ana);
        Carry(ana, 6);
        if (game.IsCanPlay()) Carry(bea, 6);
    }
    /// By her head: her hand may hold the ball.
    void Carry(PersonageController& doll, float x) {
        Drag(Point(doll.transform->Position() + Vec3{0, 4}), Point({x, -2.5}));
    }
    bool Hints(const char* side) const { return bool(World::FindObject(Text(side, "Hint"))); }

    TestCourt& game;
    PersonageController &ana, &bea;

private:
    static std::string Scene(const char* slots) {
        RegisterTestCourt();
        PersonageTakersStateController::table.Add({TakerType::SCATE_WOOD}, Join(), LeaveGame());
        return ThingOf(ActivityType::FOOT_BALL) + "," + ThingOf(ActivityType::BOOK, "", "Book", -10) +
               Text(R"(,
        "Place": { "at": [5, -3.5], "TestCourt": { "coll": ["."], "players": [)",
                    slots, R"(] },
            "GamePlaceTaker": { "takerType": "SCATE_WOOD", "wishType": "PLAY_BALL" },
            "BoxCollider": { "size": [8, 3], "trigger": true },
            "children": { "Left": { "at": [-2, 0], "turn": [0, 180, 0], "children": { "LeftHint": {} } },
                          "Right": { "at": [2, 0], "children": { "RightHint": {} } } } })");
    }
};

TEST(GamePlace, InvitesWhileADollHasItsBall) {
    Court club;
    EXPECT_FALSE(club.Hints("Left"));
    club.Carry(club.bea, 6);
    EXPECT_FALSE(club.bea.IsOnTaker());

    club.Hand(club.ana);
    EXPECT_TRUE(club.Hints("Left") && club.Hints("Right"));
    club.ana.BreakAllActivities();
    EXPECT_FALSE(club.Hints("Left"));
}

TEST(GamePlace, WakesForWhoIsPickedUpWithItsBall) {
    Court club;
    club.Hand(club.ana);
    club.game.ReloadPlaying(); // others have played meanwhile
    EXPECT_FALSE(club.Hints("Left"));
    club.Press(club.Point(club.ana.transform->Position() + Vec3{0, 4}));
    club.Move(club.Point({0, 0}));
    EXPECT_TRUE(club.Hints("Left"));
    club.Release();
    club.Run(0.1);
    club.Carry(club.ana, 6);
    EXPECT_TRUE(club.ana.IsOnTaker());
}

TEST(GamePlace, ShowsItsBallToWhoIsPutThereWithoutOne) {
    Court club;
    const auto hops = [&] {
        return club.RunUntil([&] { return club["Thing"].transform->Scale().y > 1.1f; }, 0.5);
    };
    for (const float x : {3.f, 5.f, 8.f}) {
        club.Carry(club.ana, x);
        EXPECT_TRUE(hops()) << "at " << x;
        club.Run(1);
    }
    club.Carry(club.ana, -3);
    EXPECT_FALSE(hops()) << "far from it";
}

TEST(GamePlace, GivesOutItsSlotsPlaysAndSendsThePlayersOff) {
    Court club;
    club.Hand(club.ana);
    club.Carry(club.ana, 6);
    EXPECT_NEAR(club.ana.transform->Position().x, 7, 0.01) << "the nearest";
    EXPECT_TRUE(club.Hints("Left") && !club.Hints("Right"));
    club.Carry(club.bea, 8);
    EXPECT_NEAR(club.bea.transform->Position().x, 3, 0.01) << "the free one";
    EXPECT_EQ(club.bea.movementController->direction, 1);
    EXPECT_FALSE(World::FindObject("Thing")) << "the game shows a ball of its own";

    EXPECT_NEAR(club.While([&] { return club.game.IsPlayed(); }), 3, 0.1);
    EXPECT_TRUE(club["Thing"].IsShown());
    EXPECT_FALSE(club.Holds(club.ana));
    EXPECT_NEAR(club.While([&] { return club.ana.IsOnTaker() || club.bea.IsOnTaker(); }), 6, 0.1);
    EXPECT_EQ(club.game.GetPlayersCount(), 0);
    EXPECT_TRUE(club.game.IsCanPlay());
}

TEST(GamePlace, PaysBothWishes) {
    Court club;
    const int diamonds = club.Diamonds();
    club.Wish(club.ana, WishType::PLAY_BALL);
    club.Wish(club.bea, WishType::PLAY_BALL);
    club.Fill();
    EXPECT_NEAR(club.While([&] { return club.game.IsPlayed(); }), 5, 0.1);
    EXPECT_EQ(club.Diamonds(), diamonds + 10);
    EXPECT_EQ(club.game.resets, 1);
}

TEST(GamePlace, ThatIsBrokenOffLeavesNothingBehind) {
    for (const char* slots : {oneSlot, twoSlots}) {
        Court club(slots);
        const int diamonds = club.Diamonds();
        club.Wish(club.ana, WishType::PLAY_BALL);
        club.Fill();
        club.game.StartGame(); // a second tap
        club.Run(1);
        club.Carry(slots == oneSlot ? club.ana : club.bea, -3);
        club.Run(8);
        EXPECT_EQ(club.game.started, 1);
        EXPECT_EQ(club.game.finished, 0);
        EXPECT_FALSE(club.ana.IsOnTaker() || club.bea.IsOnTaker() || club.Holds(club.ana));
        EXPECT_TRUE(club["Thing"].IsShown());
        EXPECT_EQ(club.Diamonds(), diamonds);

        const int resets = club.game.resets;
        club.Wish(club.ana, WishType::EAT);
        club.Hand(club.ana, "Book");
        club.Run(16);
        EXPECT_EQ(club.Diamonds(), diamonds + 5);
        EXPECT_EQ(club.game.resets, resets) << "a wish elsewhere is none of its business";
    }
}

} // namespace Location
