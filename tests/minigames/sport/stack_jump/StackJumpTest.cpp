#include <gtest/gtest.h>

#include "EndPanel.h"
#include "RealClub.h"
#include "Tower.h"
#include "metagame/minigame_frame/scores/ScoreService.h"
#include "minigames/sport/stack_jump/AudioMaterials.h"

using namespace Engine;
using namespace Game::StackJump;

namespace {

constexpr float early = 5.6f; // units from its slot: she comes down on a pillow that still slides

bool IsHeard(const char* sound) { return AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX); }

std::string Move(Tower& game) { return game.Get<SkeletonPlayer>("/Jumper/Doll").Playing(); }

void WaitForLanding(Tower& game) {
    ASSERT_TRUE(game.RunUntil([&] { return !game.Doll().IsInJump(); }));
}

void WaitForLoss(Tower& game) {
    ASSERT_TRUE(game.RunUntil([&] { return !game.Logic().InGame(); }));
}

} // namespace

TEST(StackJump, TheFirstPillowWaitsForHerFirstTap) {
    Tower game(Tower::Store{});
    game.Tap(Tower::anywhere);
    EXPECT_FALSE(game.Doll().IsInJump()) << "the hand is not there yet";
    game.Run(8);
    EXPECT_NEAR(game.Distance(), 4, 0.15);
    EXPECT_FALSE(Preferences::Has(Tutorial::key));

    const Ref<Tile> first = game.Logic().CurrentTile();
    game.Tap(Tower::anywhere);
    EXPECT_EQ(Preferences::GetInt(Tutorial::key), 1);
    game.Run(2);
    EXPECT_NEAR(first->transform->Position().x, 0, 0.3) << "the hand shows when to jump onto its middle";
    EXPECT_EQ(game.Score(), 1);
    EXPECT_EQ(game.Hearts(), 3);
}

TEST(StackJump, SheLooksAtThePillowThatComes) {
    Tower game;
    auto& doll = game.Get<SkeletonPlayer>("/Jumper/Doll");
    const auto placeOf = [&](const char* bone) {
        return (doll.ToWorld() * Vec3(doll.Posed().PlaceOf(doll.GetRig().FindBone(bone)).at)).x;
    };
    const float ahead = placeOf("face") - placeOf("head");
    int fromLeft = 0, fromRight = 0;
    while (fromLeft < 2 || fromRight < 2) {
        const Tile* pillow = game.Logic().CurrentTile().Get();
        const float side = pillow->transform->Position().x;
        ++(side < 0 ? fromLeft : fromRight);
        game.Run(0.4);
        EXPECT_GT((placeOf("face") - placeOf("head") - ahead) * side, 0) << side;
        game.Climb(Hand(game), game.Score() + 1);
        ASSERT_TRUE(game.RunUntil([&] { return game.Logic().CurrentTile().Get() != pillow; }));
    }
}

TEST(StackJump, SheClimbsPastAllThreeBonusesAndIsPaidOnce) {
    Tower game;
    ASSERT_TRUE(game.RunUntil([&] { return game.Hearts() == 2; })); // the first tile is lost
    game.Climb(Hand(game), 10);
    EXPECT_NEAR(game.Logic().TileTargetPosition().y, -2.6 + 12 * 0.6, 0.01) << "the bonus tile did not score";
    game.Climb(Hand(game), 19);
    EXPECT_EQ(game.Hearts(), 3);
    EXPECT_EQ(game.Get<UI>("/Views").collectorCounterView->Count(), 10);

    game.Climb(Hand(game), 28);
    EXPECT_EQ(game.Doll().CurrentState(), typeid(MegaJumpState));
    ASSERT_TRUE(game.RunUntil([&] { return !game.Logic().isTileSpawnProhibited; }, 3));
    EXPECT_EQ(game.Score(), 27 + 8);
    EXPECT_EQ(game.Hearts(), 3);
    EXPECT_NEAR(game.Doll().transform->Position().y, game.Logic().TileTargetPosition().y - 0.7, 0.1);
    EXPECT_LT(game["/Tiles"].Children().size(), 39u) << "tiles are used again";

    WaitForLoss(game);
    EXPECT_EQ(Preferences::GetInt(GameLogic::recordKey), 35);
    EXPECT_EQ(Diamonds(), 10) << "hers even if she leaves before the panel";
    const auto scores = Game::Scripts::GameScore::ScoreService("StackJump_Score").ProvideScore();
    ASSERT_EQ(scores.size(), 1u);
    EXPECT_EQ(scores[0].Result, 35);
    game.Run(2.1);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(Diamonds(), 20);
}

TEST(StackJump, WhoDoesNothingGetsNothingAndKeepsHerRecord) {
    Tower game({{Tutorial::key, 1}, {GameLogic::recordKey, 5}});
    WaitForLoss(game);
    game.Tap(Tower::anywhere);
    EXPECT_FALSE(game.Doll().IsInJump());
    game.Run(8);
    game.Touch("Continue");
    EXPECT_TRUE(game.RunUntilScene("SportClubLocation"));
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_EQ(Preferences::GetInt(GameLogic::recordKey), 5);
}

TEST(StackJump, AfterALostHeartPillowsWaitForAWhileAndAHandShowsWhenToTap) {
    Tower game;
    const auto waits = [&] { return game.Logic().Multiplier() == 0; };
    ASSERT_TRUE(game.RunUntil([&] { return game.Hearts() == 2; }));
    for (int pillow = 1; pillow <= 10; ++pillow) {
        ASSERT_TRUE(game.RunUntil(waits, 5)) << pillow;
        WaitForLanding(game);
        game.Run(1);
        const auto hand = World::Find<KOZ_Tutorials::Finger>();
        ASSERT_TRUE(hand);
        EXPECT_LT(hand->transform->Position().y, game.Logic().CurrentTile()->transform->Position().y - 1)
            << "her own hand would hide the pillow";
        game.Tap(Tower::anywhere);
        EXPECT_FALSE(World::Find<KOZ_Tutorials::Finger>());
        ASSERT_TRUE(game.RunUntil([&] { return game.Score() == std::min(pillow, 9); }, 2));
    }
    ASSERT_TRUE(game.RunUntil([&] { return game.Hearts() == 1; }, 6)) << "the next one doesn't";

    ASSERT_TRUE(game.RunUntil(waits, 5));
    game.Run(3.5);
    EXPECT_TRUE(waits());
    WaitForLoss(game);
    EXPECT_EQ(Diamonds(), 10) << "who only follows the hand is paid, too";
}

TEST(StackJump, WhoTapsAtRandomOftenGetsAsFarAsTheFirstDiamonds) {
    int paid = 0;
    for (int seed = 1; seed <= 20; ++seed) {
        Tower game({{Tutorial::key, 1}}, seed);
        game.TapAtRandom(seed);
        paid += Diamonds() > 0;
    }
    EXPECT_GE(paid, 5);
}

TEST(StackJump, AGoodPlayerClimbsFarAndFallsSomeTimeAlsoWithSlowFrames) {
    for (const int framesPerSecond : {60, 30, 20}) {
        Tower game;
        game.framesPerSecond = framesPerSecond;
        while (game.Logic().InGame() && game.Score() < 300) {
            WaitForLanding(game);
            game.Run(0.1); // nobody taps in the very moment of the landing
            game.Climb(Hand(game), game.Score() + 1);
        }
        EXPECT_GE(game.Score(), 60) << framesPerSecond;
        EXPECT_FALSE(game.Logic().InGame()) << "only the end pays her, " << framesPerSecond;
    }
}

TEST(StackJump, WhoOnlyDrumsOnTheScreenFalls) {
    for (const int climbed : {10, 45}) {
        Tower game;
        game.Climb(Hand(game), climbed);
        std::mt19937 chance;
        const auto drumsInVain = [&] {
            game.Tap(Tower::anywhere);
            game.Run(0.01 * double(5 + chance() % 20)); // nobody drums evenly
            return !game.Logic().InGame();
        };
        EXPECT_TRUE(game.RunUntil(drumsInVain, 300)) << climbed;
    }
}

TEST(StackJump, TheBowOpensWhenTheRecordIsReached) {
    Tower game({{Tutorial::key, 1}, {GameLogic::recordKey, 3}});
    EXPECT_NEAR(game["/Bow"].transform->Position().y, 2.2, 0.01);
    game.Climb(Hand(game), 2);
    EXPECT_FALSE(IsHeard(AudioMaterials::newRecord));
    game.Climb(Hand(game), 3);
    EXPECT_TRUE(IsHeard(AudioMaterials::newRecord));
}

TEST(StackJump, ADamagedRecordIsPutAside) {
    Tower game({{Tutorial::key, 1}, {GameLogic::recordKey, "high"}});
    EXPECT_FALSE(World::FindObject("/Bow"));
    EXPECT_EQ(Preferences::GetString("STACK_JUMP_RECORD.damaged"), "high");
    game.Climb(Hand(game), 1);
    WaitForLoss(game);
    EXPECT_EQ(Preferences::GetInt(GameLogic::recordKey), 1);
}

TEST(StackJump, AKnockDuringTakeOffDoesNotLockHer) {
    Tower game;
    game.framesPerSecond = 60; // so that the take-off is seen
    ASSERT_TRUE(game.RunUntil([&] { return game.Distance() < 1.82f; }));
    const float floor = game.Doll().transform->Position().y;
    game.Press(Tower::anywhere);
    ASSERT_TRUE(game.Doll().IsInJump());
    ASSERT_NEAR(game.Doll().transform->Position().y, floor, 0.01f) << "her feet are still down";
    game.Release();
    ASSERT_EQ(game.Hearts(), 2);
    EXPECT_TRUE(game.Doll().IsInJump());
    EXPECT_TRUE(game.RunUntil([&] { return !game.Doll().IsInJump(); }, 2.5));
    EXPECT_NEAR(game.Doll().transform->Position().x, 0, 0.01);
}

TEST(StackJump, ATapJustBeforeThePillowComesStillLiftsHerOntoIt) {
    Tower game;
    game.Climb(Hand(game), 1, 2.1f);
    EXPECT_EQ(game.Hearts(), 3);
}

TEST(StackJump, AnEarlyJumpStopsThePillowOffCentreAndScores) {
    Tower game;
    const Ref<Tile> first = game.Logic().CurrentTile();
    game.Climb(Hand(game), 1, early);
    EXPECT_EQ(game.Hearts(), 3);
    EXPECT_FALSE(first->IsMoving());
    EXPECT_GT(std::abs(first->transform->Position().x), 0.3f);
}

TEST(StackJump, FeetThatComeDownOnTheVeryEdgeOfAPillowHaveLanded) {
    for (const float side : {-1.f, 1.f}) {
        Tower game;
        Transform& pillow = *game.Logic().CurrentTile()->transform;
        pillow.SetX(side * 1.75f);                                // about to reach her
        game.Doll().transform->SetY(pillow.Position().y + 0.45f); // just below its top
        ASSERT_TRUE(game.RunUntil([&] { return game.Score() == 1 || game.Hearts() < 3; }, 1));
        EXPECT_EQ(game.Hearts(), 3) << side;
    }
}

TEST(StackJump, NoPillowLeavesHerInTheAir) {
    float farthest = 0;
    for (const float side : {-1.f, 1.f}) {
        for (float near = early; near < early + 0.8f; near += 0.1f) {
            Tower game;
            const Ref<Tile> first = game.Logic().CurrentTile();
            first->transform->SetX(side * game.Distance());
            game.Climb(Hand(game), 1, near);
            if (game.Hearts() < 3) break; // that early she jumps in vain
            WaitForLanding(game);
            game.Run(0.5);
            const float away = std::abs(first->transform->Position().x);
            farthest = std::max(farthest, away);
            const float seen = first->object->Find("Pillow")->transform->Position().x;
            EXPECT_LT(std::abs(seen), 0.9f);
        }
    }
    EXPECT_GT(farthest, 1.4f);
}

TEST(StackJump, APillowThatSlidUnderHerFeetPopsUpAnewInOnePiece) {
    Tower game;
    for (int score = 1; score <= 40; ++score) {
        const Tile& next = *game.Logic().CurrentTile();
        ASSERT_EQ(next.object->Find("Pillow")->transform->Position().x, next.transform->Position().x)
            << score;
        EXPECT_EQ(next.Get<Animator>()->Current(), "Appear") << score;
        game.Climb(Hand(game), score, early);
    }
    EXPECT_EQ(game.Score(), 40);
    EXPECT_LT(game["/Tiles"].Children().size(), 39u);
}

TEST(StackJump, SheWobblesOnlyOnAPillowThatStoppedToHerRight) {
    for (const float side : {-1.f, 1.f}) {
        Tower game;
        Transform& pillow = *game.Logic().CurrentTile()->transform;
        pillow.SetX(side * game.Distance());
        game.Climb(Hand(game), 1, early);
        EXPECT_EQ(Move(game) == "stack_jump_end_balance", side > 0) << Move(game);
    }
}

TEST(StackJump, ShadowDigitsAndSpeedKeepUpAndABonusMakesHerCheer) {
    Tower game;
    game.Climb(Hand(game), 10);
    const auto digit = [&](const char* place) { return game["/Views"].Find(place); };
    EXPECT_EQ(digit("Board/Safe/Score/Digits/Ones")->Get<Image>()->sprite,
              Resources::Load<Sprite>("stack_jump/digit_0"));
    EXPECT_EQ(digit("Board/Safe/Score/Digits/Tens")->Get<Image>()->sprite,
              Resources::Load<Sprite>("stack_jump/digit_1"));
    EXPECT_FALSE(digit("Board/Safe/Score/Digits/Hundreds")->IsActive());

    WaitForLanding(game);
    EXPECT_NEAR(game["/Shadow"].transform->Position().y, game.Doll().transform->Position().y, 0.1);
    const float before = game.Distance();
    game.Run(0.5);
    EXPECT_NEAR((before - game.Distance()) / 0.5, 3 * std::pow(1.02, 10), 0.15);

    game.Tap(Tower::anywhere);
    WaitForLanding(game);
    EXPECT_TRUE(Move(game).starts_with("stack_heart_pickup")) << Move(game);
}

TEST(StackJump, ABonusThatFallsOnAMegaJumpTileWaitsForTheNextTenth) {
    Tower game; // its first tile is out
    std::map<int, BonusType> given;
    for (int number = 1; number <= 50; ++number) {
        Tile& tile = game.Logic().GetTileFactory().CreateTile(number != 20);
        if (tile.HasBonus()) given[number] = tile.GetBonus()->Get<Bonus>()->bonusType;
    }
    using enum BonusType;
    EXPECT_EQ(given, (std::map<int, BonusType>{{10, Diamond}, {30, Heart}, {40, MegaJump}, {50, Diamond}}));
}

TEST(StackJump, AHeartThatIsLostWhileItFillsStaysEmpty) {
    Play game(R"({ "namespace": "Game.StackJump", "Heart": { "template": "StackJump/Heart" } })");
    auto& heart = game.Get<Heart>("Heart");
    heart.SetForce(false);
    heart.Fill();
    game.Run(0.5);
    heart.Loss();
    game.Run(1);
    EXPECT_FALSE(game["Heart"].Find("Full")->IsActive());
    heart.Fill();
    game.Run(1.1);
    EXPECT_TRUE(game["Heart"].Find("Full")->IsActive());
}

TEST(StackJump, TheClubLeadsHereAndTheButtonBackWithoutAJump) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Trampoline/Entrance", "StackJump"));
    club.Run(6);
    club.Touch("/Frame/Exit/Safe/Back");
    EXPECT_FALSE(Preferences::Has(Tutorial::key));
    EXPECT_TRUE(club.RunUntilBack());
}
