#include "Player.h"

#include "foundation/sounds/VoicePlayer.h"
#include "metagame/finger_hints/Finger.h"
#include "minigames/water/ice_cream/steps/FingerHelper.h"
#include "minigames/water/ice_cream/tools/Spoon.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"
#include "StartedSounds.h"

#include <set>

using namespace IceCream;

namespace {

constexpr const char *cone = "/Tools/Cones/Waffle/Tool", *ball = "/Tools/Tubs/Mint/Tool",
                     *bottle = "/Tools/Bottles/Cherry/Tool";

using Engine::Diamonds, Engine::diamondsKey;
Vec2 Place(const char* path) { return Vec2(World::FindObject(path)->transform->Position()); }
int Hands() { return int(World::FindAll<KOZ_Tutorials::Finger>().size()); }
bool Says(const char* line) { return KOZ::AudioControllerBase::IsSoundPlaying(line); }

struct Stand : Play {
    Hand hand{*this};

    explicit Stand(int seed = 7)
        : Play({.scene = "IceCreamCreation", .store = {{diamondsKey, 0}}, .seed = seed}) {}

    void Bring(const char* tool, const char* to) {
        Drag(tool, to);
        Run(0.7);
    }
    bool IsMarked(const std::string& tool) const { return (*this)["/Tools/" + tool + "/Hint"].IsShown(); }
    std::string ClientsMove(int track = 0) const {
        return Get<Engine::WorldSkeleton>("/Client/Doll").GetAnimations().Current(track)->Name();
    }
};

TEST(IceCreamStand, IsPlayedFromTheClubAndBack) {
    Location::RealClub club(LocationType::WATER_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Lagoon/Entrance", "IceCreamCreation"));
    const int before = Diamonds();
    Hand hand(club);
    Build(club, hand, 6);
    EXPECT_EQ(club.Get<AssemblyController>("/Game").CompareResult(), 6);
    Serve(club, hand);
    club.Run(2);
    EXPECT_TRUE(DoubleRewardAndLeave(club, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(IceCreamStand, TwoMatchesPleaseHerAndThreePayInFull) {
    const struct {
        int matches;
        const char* move;
        int reward;
    } cases[] = {{1, "sad", 10}, {2, "joy_1", 10}, {3, "joy_1", 30}};
    for (const auto& [matches, move, reward] : cases) {
        SCOPED_TRACE(matches);
        Stand game(matches);
        Build(game, game.hand, matches);
        Serve(game, game.hand);
        EXPECT_EQ(game.ClientsMove(), move);
        EXPECT_EQ(Picture("/Client/Doll/Hand/IceCream/Parts/Ball3"), Picture("/IceCream/Parts/Ball3"))
            << "she holds what she was given";
        EXPECT_EQ(Diamonds(), reward) << "she may leave before the panel";
        EXPECT_EQ(Hands(), 0);
        game.Run(1);
        EXPECT_EQ(game.ClientsMove(1), "eating_icecream") << "it tastes of ice cream all the same";
        ASSERT_TRUE(game.RunUntil(Engine::HasEndPanel, 1.1));
        const auto panel = World::Find<Game::WinPanelModule::Scripts::WinPanelBase>()->object;
        for (const char* star : {"StarLeft", "StarRight"})
            EXPECT_EQ(panel->FindBelow(star)->IsActive(), reward == 30) << "one star for the small reward";
        EXPECT_TRUE(DoubleRewardAndLeave(game, "WaterClubLocation"));
        EXPECT_EQ(Diamonds(), 2 * reward);
    }
}

TEST(IceCreamStand, TheHandLetsHerDragAndTheIceCreamShrinksOnItsWayToTheClient) {
    Stand game;
    Build(game, game.hand, 0);
    game.hand.Tap(game.InView(done));
    game.Run(0.5);
    EXPECT_EQ(Hands(), 1);
    const auto height = [](const std::string& parts) {
        return Distance(Place((parts + "/Cone").c_str()), Place((parts + "/Ball3").c_str()));
    };
    const float large = height("/IceCream/Parts");
    game.Press("/IceCream");
    game.Move(Engine::Spot("/Client/Hands"));
    game.Frame();
    EXPECT_EQ(Hands(), 0);
    game.Release();
    EXPECT_GT(height("/Client/Doll/Hand/IceCream/Parts"), 0.7f * large);
    game.Run(0.4);
    EXPECT_LT(height("/Client/Doll/Hand/IceCream/Parts"), 0.5f * large);
}

TEST(IceCreamStand, StepsComeInOrderAndReplacingCompletesNone) {
    Stand game;
    EXPECT_TRUE(game.RunUntil([] { return Says("variduv_80"); }, 1));
    EXPECT_TRUE(game.RunUntil([] { return Says("variduv_81"); }, 2));
    AwaitFirstStep(game);
    EXPECT_TRUE(Says("variduv_82"));
    EXPECT_EQ(Hands(), 1);
    game.Bring(ball, "/IceCream");
    game.Bring(cone, "/Client/Hands");
    EXPECT_FALSE(Picture("/IceCream/Parts/Cone") || Picture("/IceCream/Parts/Ball1") ||
                 Picture("/IceCream/Parts/Ball2"));
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_EQ(Hands(), 0);
    EXPECT_TRUE(game.IsMarked("Cones/Waffle"));

    game.Bring(cone, "/IceCream");
    EXPECT_TRUE(Says("variduv_83"));
    EXPECT_FALSE(game.IsMarked("Cones/Waffle"));
    game.Bring("/Tools/Cones/Berry/Tool", "/IceCream");
    EXPECT_EQ(Picture("/IceCream/Parts/Cone")->Name(), "cone_berry");
    for (int i = 0; i < 3; ++i) game.Bring(ball, "/IceCream/Parts/Ball3");
    game.Bring(ball, "/IceCream/Parts/Ball1");
    EXPECT_TRUE(game.IsMarked("Tubs/Mint"));

    game.Bring(ball, "/IceCream/Parts/Ball2");
    EXPECT_TRUE(Says("variduv_84"));
    game.Bring(ball, "/IceCream/Parts/Ball2");
    EXPECT_TRUE(game.IsMarked("Bottles/Cherry"));
    EXPECT_FALSE(game.IsMarked("Bowls/Stars"));
}

TEST(IceCreamStand, TheFirstHandTakesTheConeThatIsWishedFor) {
    for (int seed = 1; seed <= 6; ++seed) {
        Stand game(seed);
        ASSERT_TRUE(game.RunUntil([] { return Hands() == 1; }));
        const Vec2 hand(World::Find<KOZ_Tutorials::Finger>()->transform->Position());
        for (const auto& tool : game["/Tools/Cones"].GetAllBelow<AAssemblyPart>()) {
            const bool isWished = tool->GetPartData()->sprite == Picture("/Cloud/Wish/Cone");
            EXPECT_EQ(Distance(hand, Vec2(tool->transform->Position())) < 1, isWished) << seed;
        }
    }
}

TEST(IceCreamStand, WhoTouchesTheFinishedIceCreamTooEarlySeesTheTickHop) {
    Stand game;
    Build(game, game.hand, 6);
    for (const char* part : {"Cone", "Ball1", "Ball3", "Sprinkle"}) {
        SCOPED_TRACE(part);
        game.Run(1);
        const auto& tick = *game["/Finish"].transform;
        const float size = tick.Scale().x;
        game.Press(Text("/IceCream/Parts/", part).c_str());
        EXPECT_TRUE(game.RunUntil([&] { return tick.Scale().x > 1.05f * size; }, 0.2));
        game.Move("/Client/Hands");
        game.Release();
    }
    EXPECT_EQ(Diamonds(), 0);
    Serve(game, game.hand);
    EXPECT_EQ(Diamonds(), 30);
}

TEST(IceCreamStand, ThePlaceThatADraggedBallWillGetLightsUp) {
    Stand game;
    AwaitFirstStep(game);
    game.Bring(cone, "/IceCream");
    const Object& mark = game["/Stand/BallHere"];
    EXPECT_FALSE(mark.IsShown());
    for (const char* slot : {"/IceCream/Parts/Ball2", "/IceCream/Parts/Ball3", "/IceCream/Parts/Ball1"}) {
        game.Press(ball);
        game.Move(slot);
        game.Frame();
        EXPECT_TRUE(mark.IsShown());
        EXPECT_LT(Distance(Vec2(mark.transform->Position()), Place(slot)), 0.01f);
        game.Release();
        game.Run(0.7);
        EXPECT_EQ(Picture(slot)->Name(), "ball_mint");
        EXPECT_FALSE(mark.IsShown());
    }
}

TEST(IceCreamStand, BallsFillTheEmptyPlacesWhereverSheLetsThemGo) {
    for (const Vec2 point : {Vec2(1.7f, 0.6f), Vec2(2.1f, 1.7f), Vec2(1.7f, -2.3f), Vec2(4, 3)}) {
        SCOPED_TRACE(Text(point.x, " ", point.y));
        Stand game;
        AwaitFirstStep(game);
        game.Bring(cone, "/IceCream");
        for (int i = 0; i < 3; ++i) {
            EXPECT_FALSE(game.IsMarked("Bottles/Cherry"));
            game.Drag(ball, Vec2(Engine::Camera::Main()->WorldToScreen(point)));
            game.Run(0.7);
        }
        EXPECT_TRUE(game.IsMarked("Bottles/Cherry"));
    }
}

TEST(IceCreamStand, ABottlePoursAlsoWhenItIsBroughtToTheConeAndNotAboveIt) {
    Stand game;
    AwaitFirstStep(game);
    for (const Slot& slot : std::span(slots).first(4)) Fill(game, game.hand, slot, true);
    game.Drag(bottle, Vec2(Engine::Camera::Main()->WorldToScreen(Vec2(1.7f, -1.3f))));
    EXPECT_TRUE(Picture("/IceCream/Parts/Syrup"));
}

TEST(IceCreamStand, ABottleThatIsLetGoOverTheIceCreamDoesNotPourAgain) {
    Stand game;
    AwaitFirstStep(game);
    for (const Slot& slot : std::span(slots).first(4)) Fill(game, game.hand, slot, true);
    const Engine::StartedSounds sounds;
    game.Press(bottle);
    game.Move("/IceCream");
    game.Run(3); // she watches it run down
    game.Release();
    game.Run(1);
    EXPECT_EQ(sounds.Count("FX SFX_syrup_in"), 1);
}

TEST(IceCreamStand, WhoOnlyTapsIsShownHowAPartIsBrought) {
    Stand game;
    AwaitFirstStep(game);
    game.Bring(cone, "/IceCream");
    ASSERT_EQ(Hands(), 0);
    for (int second = 0; second < 9; ++second) {
        game.Tap(ball);
        game.Run(1);
    }
    EXPECT_EQ(Hands(), 1);
    game.Bring(ball, "/IceCream");
    EXPECT_EQ(Hands(), 0);

    game.Tap("/Cloud");
    game.Run(9);
    ASSERT_EQ(Hands(), 1) << "the tools wait for the cloud to be small";
    EXPECT_LT(Distance(Vec2(World::Find<KOZ_Tutorials::Finger>()->transform->Position()), Place("/Cloud")),
              1);
}

TEST(IceCreamStand, WhoBringsWhatTheHandShowsSoonSeesWhatComesNext) {
    Stand game;
    AwaitFirstStep(game);
    Hand hand(game);
    Fill(game, hand, slots[0], true);
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Game");
    const Engine::StartedSounds sounds;
    for (const int longest : {8, 8, 2, 2, 2}) {
        ASSERT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, longest));
        game.Run(1);
        game.Drag(*hint.Shown().point->object, *hint.Shown().to->object);
    }
    for (const char* line : {"VOICE variduv_84", "VOICE variduv_85"})
        EXPECT_EQ(sounds.Count(line), 1) << "she needn't be told twice";
}

TEST(IceCreamStand, WhoWouldServeItWithoutTheTickIsShownTheTick) {
    Stand game;
    Build(game, game.hand, 6);
    game.Bring(ball, "/IceCream/Parts/Ball2"); // the hand that pointed there has gone
    ASSERT_EQ(Hands(), 0);
    for (int tries = 0; tries < 9 && !Hands(); ++tries) {
        game.Tap("/IceCream/Parts/Ball1");
        game.Drag("/IceCream/Parts/Ball1", "/Client/Hands");
        game.Run(1);
    }
    ASSERT_EQ(Hands(), 1);
    EXPECT_LT(Distance(Vec2(World::Find<KOZ_Tutorials::Finger>()->transform->Position()), Place(done)), 1);
    game.Tap("/Cloud");
    game.Run(2);
    EXPECT_EQ(Hands(), 0) << "she may look at it first";
}

TEST(IceCreamStand, TheLargeCloudHoldsTheToolsBack) {
    Stand game;
    AwaitFirstStep(game);
    const Vec2 small = Place("/Cloud");
    game.Tap("/Cloud");
    game.Tap("/Cloud"); // while it grows
    game.Run(1);
    EXPECT_EQ(Place("/Cloud"), Vec2(0, -1));
    game.Bring(cone, "/IceCream");
    EXPECT_FALSE(Picture("/IceCream/Parts/Cone"));
    EXPECT_TRUE(game.IsMarked("Cones/Waffle"));

    game.Tap("/Cloud");
    game.Run(1);
    EXPECT_EQ(Place("/Cloud"), small);
    game.Bring(cone, "/IceCream");
    EXPECT_TRUE(Picture("/IceCream/Parts/Cone"));
}

TEST(IceCreamStand, TheHandThatDragsTheConeWaitsForTheCloudToBeSmall) {
    Stand game;
    AwaitFirstStep(game);
    const auto isHandAt = [](Vec2 place) {
        EXPECT_LE(Hands(), 1);
        return Hands() &&
               Distance(Vec2(World::Find<KOZ_Tutorials::Finger>()->transform->Position()), place) < 1;
    };
    const Vec2 wished = FingerHelper::Instance()->startPointCorn->Position();
    for (int times = 0; times < 2; ++times) {
        EXPECT_TRUE(game.RunUntil([&] { return isHandAt(wished); }, 3));
        game.Tap("/Cloud");
        game.Run(1);
        EXPECT_EQ(Hands(), 0);
        EXPECT_TRUE(game.RunUntil([&] { return isHandAt(Place("/Cloud")); }, 8));
        game.Tap("/Cloud");
        game.Run(1);
    }
    game.Bring(cone, "/IceCream");
    EXPECT_EQ(Hands(), 0);
}

TEST(IceCreamStand, ABottleTiltsPoursAndTurnsUprightBeforeItFliesBack) {
    Stand game;
    AwaitFirstStep(game);
    for (const Slot& slot : std::span(slots).first(4)) Fill(game, game.hand, slot, true);
    const Vec2 home = Place(bottle);
    const auto tilt = [&] { return game[bottle].transform->Up().y; };
    game.Press(bottle);
    game.Move("/PouringPose");
    game.Run(0.1);
    EXPECT_LT(tilt(), -0.5f);
    EXPECT_TRUE(Picture("/IceCream/Parts/Syrup"));
    const auto& stream = *game[bottle].GetBelow<Engine::Particles>();
    EXPECT_GT(stream.Count(), 0);
    EXPECT_GT(Place("/IceCream/Parts/Syrup/Cover").y, Place("/IceCream/Parts").y + 1)
        << "it has yet to run down";
    game.Move("/Client/Hands");
    EXPECT_LT(tilt(), -0.5f) << "left of the middle nothing changes";

    const Vec2 letGo = Place(bottle);
    game.Release();
    game.Run(0.2);
    EXPECT_EQ(Place(bottle), letGo);
    game.Run(0.5);
    EXPECT_EQ(stream.Count(), 0) << "nothing is spilled on the way home";
    EXPECT_NEAR(tilt(), 1, 1e-3);
    EXPECT_NEAR(Distance(Place(bottle), home), 0, 1e-3);
}

TEST(IceCreamStand, EveryToolAnswersATapAlsoBeforeItsTurn) {
    Stand game;
    AwaitFirstStep(game);
    for (const char* tool : {cone, ball, bottle}) {
        SCOPED_TRACE(tool);
        game.Run(0.5);
        ASSERT_FALSE(Says("pop"));
        game.Tap(tool);
        EXPECT_TRUE(Says("pop"));
    }
}

TEST(IceCreamStand, TheClientIsGladOfATapButNotOnHerWay) {
    Stand game;
    game.Run(1);
    game.Tap("/Client/Hands");
    EXPECT_EQ(game.ClientsMove(), "walk");
    AwaitFirstStep(game);
    game.Tap("/Client/Hands");
    EXPECT_EQ(game.ClientsMove(), "joy_2");
    game.Tap("/Client/Hands");
    EXPECT_TRUE(game.RunUntil([&] { return game.ClientsMove() == "idle_1"; }, 5));
}

TEST(IceCreamStand, ABottleThatIsTouchedOnItsWayHomeStillGetsThere) {
    Stand game;
    Build(game, game.hand, 6);
    const Vec2 home = Place(bottle);
    game.Drag(bottle, "/Client/Hands");
    game.Run(0.4); // upright again, it flies back
    ASSERT_GT(Distance(Place(bottle), home), 0.5f);
    game.Tap(bottle);
    game.Run(1);
    EXPECT_LT(Distance(Place(bottle), home), 0.01f);
    EXPECT_TRUE(game.Get<DragObjectController>(bottle).canMove);
}

TEST(IceCreamStand, AQuickFinishLeavesOneHandAndAMissedClientBringsItBack) {
    Stand game;
    AwaitFirstStep(game);
    for (const Slot& slot : std::span(slots).first(5)) Fill(game, game.hand, slot, true);
    const Vec2 home = Place("/IceCream");
    game.Drag("/Tools/Bowls/Stars/Tool", "/IceCream");
    game.Tap(done);
    ASSERT_TRUE(game.RunUntil(
        [] { return Hands() == 1 && World::Find<KOZ_Tutorials::Finger>()->transform->Position().x < -5; }, 3))
        << "the hand shows the way to the client";
    game.Bring("/IceCream", ball);
    EXPECT_EQ(Place("/IceCream"), home);
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_EQ(Hands(), 0);
}

TEST(IceCreamStand, AnIceCreamThatHasMissedTheClientDoesNotHideTheLargeCloud) {
    Stand game;
    Build(game, game.hand, 6);
    game.hand.Tap(game.InView(done));
    game.Bring("/IceCream", ball);
    for (const bool isLarge : {true, false}) {
        game.Tap("/Cloud");
        game.Run(1);
        EXPECT_EQ(game.Get<ClientWishController>("/Cloud").IsLarge(), isLarge);
    }
}

TEST(IceCreamStand, AQuickSecondGrabLosesNoTool) {
    Stand game;
    AwaitFirstStep(game);
    for (const Slot& slot : std::span(slots).first(4)) Fill(game, game.hand, slot, true);
    for (const char* tool : {ball, bottle}) {
        SCOPED_TRACE(tool);
        const Vec2 home = Place(tool);
        for (const double pause : {0.05, 0.25, 0.4}) { // while it turns upright, or is on its way home
            game.Drag(tool, "/Client/Hands");
            game.Run(pause);
            game.Drag(tool, "/Cloud");
            game.Run(1);
            EXPECT_NEAR(Distance(Place(tool), home), 0, 1e-3) << pause;
            EXPECT_NEAR(game[tool].transform->Up().y, 1, 1e-3) << pause;
            EXPECT_TRUE(game.Get<DragObjectController>(tool).canMove) << pause;
        }
    }
}

TEST(IceCreamStand, CanBeLeftInMidDrag) {
    Stand game;
    AwaitFirstStep(game);
    game.Press(cone);
    game.Move("/Cloud");
    game.Tap("/Frame/Exit/Safe/Back", 2);
    EXPECT_TRUE(game.RunUntilScene("WaterClubLocation"));
    EXPECT_FALSE(DragObjectController::Instance);
    EXPECT_EQ(Diamonds(), 0);
}

TEST(IceCreamStand, EveryPartThatExistsCanBeWishedForAndIsOnTheCounter) {
    Stand game;
    const auto& listed = game.Get<IceCreamGenerator>("/Game");
    const auto all = Object::New<IceCreamGenerator>("All");
    all->FillDataVariants();
    std::set<std::string> onCounter;
    for (const auto& tool : World::FindAll<AAssemblyPart>()) onCounter.insert(tool->GetPartData()->path);
    for (const auto list : {&IceCreamGenerator::ballVariants, &IceCreamGenerator::cornVariants,
                            &IceCreamGenerator::toppingVariants, &IceCreamGenerator::sprinkleVariants}) {
        EXPECT_TRUE(std::ranges::is_permutation(listed.*list, (*all).*list));
        std::set<int> ids{0};
        for (const auto& part : listed.*list) {
            EXPECT_TRUE(ids.insert(part->id).second) << part->path;
            EXPECT_TRUE(onCounter.contains(part->path)) << part->path;
        }
    }
}

TEST(IceCreamRecipe, BallsCountSlotBySlot) {
    Play game;
    const auto mint = Resources::Load<AssemblyPartData>("IceCream/Balls/Mint");
    IceCreamData wish, made;
    wish.Initialize();
    made.Initialize();
    wish.SetBallsData(mint, 0);
    made.SetBallsData(mint, 1);
    made.SetBallsData(mint, 3);
    made.SetData(mint);
    EXPECT_EQ(wish.Compare(&made), 4);
    EXPECT_EQ(wish.Compare(nullptr), 0);
}

TEST(IceCreamSpoon, HoldsOneBallUntilItIsPutDown) {
    Play game(R"({ "namespace": "IceCream",
        "Camera": { "at": [0, 0, -10], "tag": "MainCamera", "Camera": {}, "PointerRaycaster": {} },
        "Mint": { "at": [3, 0], "CircleCollider": { "radius": 0.3, "trigger": true }, "IceCreamHolderController": { "index": 0 },
                  "IceCreamHolderCollisionChecker": { "iceCreamHolderController": "." } },
        "Banana": { "at": [-3, 0], "CircleCollider": { "radius": 0.3, "trigger": true }, "IceCreamHolderController": { "index": 1 },
                    "IceCreamHolderCollisionChecker": { "iceCreamHolderController": "." } },
        "Spoon": { "CircleCollider": { "radius": 0.5, "trigger": true }, "SpoonDragController": { "spoonController": "." },
                   "SpoonController": { "coll": ".", "balls": ["A", "B"] },
                   "children": { "A": { "scale": 0, "picture": "ice_cream/ball_mint" },
                                 "B": { "scale": 0, "picture": "ice_cream/ball_banana" } } } })");
    auto& spoon = game.Get<SpoonController>("Spoon");
    game.Drag("Spoon", "Mint");
    game.Run(1);
    EXPECT_EQ(Place("Spoon"), Vec2(3, 1.5f));
    EXPECT_EQ(game["A"].transform->Scale().x, 1);
    game.Drag("Spoon", "Banana");
    game.Run(1);
    EXPECT_EQ(spoon.GetIceCreamSprite(), Picture("A"));
    EXPECT_NEAR(Place("Spoon").x, -3, 0.05);

    spoon.OnStandCollisionAction(); // over the second tub, where it then fills again
    game.Run(1.5);
    EXPECT_EQ(game["A"].transform->Scale().x, 0);
    EXPECT_EQ(spoon.GetIceCreamSprite(), Picture("B"));
}

} // namespace
