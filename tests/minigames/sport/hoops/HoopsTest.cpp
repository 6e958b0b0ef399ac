#include "EndPanel.h"
#include "Race.h"
#include "RealClub.h"
#include "metagame/minigame_frame/scores/ScoreService.h"

#include <set>

using namespace Game::SportClub::Hoops::Scripts;
using Engine::Hand;
using Game::Tutorial::IdleHint;

namespace {

std::string MoveOf(const Character& doll) {
    return doll.GetBelow<Engine::SkeletonPlayer>()->GetAnimations().Current(0)->Name();
}

void ExpectWinner(Race& game, const Character& winner, const Character& loser) {
    game.Run(2.4);
    EXPECT_EQ(MoveOf(winner), "joy_1");
    EXPECT_EQ(MoveOf(loser), "sad");
    EXPECT_NEAR(winner.transform->Position().x, Engine::Camera::Main()->View().Center().x, 0.1)
        << "who has won is seen";
}

/// What the ribbon of the end panel says.
std::string Verdict() { return World::FindObject("Medal")->Find("Ribbon/Words")->Get<Engine::Label>()->text; }

void TakeRewardAndLeave(Race& game, std::string_view verdict) {
    const int score = game.Player().Score(), reward = RewardFor(score);
    EXPECT_EQ(Diamonds(), reward) << "hers even if she leaves before the panel";
    const auto saved = Game::Scripts::GameScore::ScoreService("Hoops_score").ProvideScore();
    ASSERT_EQ(saved.size(), 1u);
    EXPECT_EQ(saved[0].Result, score);

    game.Run(2);
    EXPECT_EQ(Verdict(), verdict);
    EXPECT_EQ(game["Row1"].Find("Result")->Get<Engine::Label>()->text, std::to_string(score));
    EXPECT_TRUE(DoubleRewardAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(Diamonds(), 2 * reward);
}

/// Sends her into the next hoops of a row without the buttons.
void Queue(Race& game, Character& doll, int row, int jumps) {
    for (; jumps > 0; --jumps) {
        doll.JumpTo(game.Field().GetCurrentHoop(row));
        game.Field().RemoveFirstHoopFromQueue(row);
    }
}

} // namespace

TEST(Hoops, TheRewardGrowsWithTheScore) {
    for (const auto& [score, reward] : {std::pair{0, 10}, {7, 11}, {50, 20}, {99, 29}, {100, 30}, {250, 30}})
        EXPECT_EQ(RewardFor(score), reward) << score;
}

TEST(Hoops, WhoKeepsUpWins) {
    Race game;
    game.PlayMatch(Hand(game), 0.9);
    ExpectWinner(game, game.Player(), game.Enemy());
    const int score = game.Player().Score();
    EXPECT_GT(score, 35);
    EXPECT_EQ(game["Score"].GetBelow<Engine::Label>()->text, std::to_string(score));
    EXPECT_NEAR(game.Get<Engine::Image>("Filler").FillAmount(),
                game.Timer().CurrentTime() / game.Timer().MaxTime(), 0.01);

    const size_t laid = 2 * size_t(5 + score + game.Enemy().Score());
    EXPECT_LT(game["/Field"].GetAllBelow<Hoop>().size(), laid * 3 / 4) << "hoops are used again";
    TakeRewardAndLeave(game, "Hooray!");
}

TEST(Hoops, WhoDoesNothingLosesAndIsComfortedEvenWithADamagedList) {
    Race game({.store = {{"Hoops_score", "{\"Scores\":[{"}}});
    game.WaitForGo();
    game.RunUntil([&] { return !game.IsOn(); }, 60);
    game.Tap(*game.Buttons()[0]->object); // too late
    ExpectWinner(game, game.Enemy(), game.Player());
    EXPECT_EQ(game.Player().Score(), 0);
    EXPECT_EQ(game.Enemy().Score(), 22) << "ahead, she jumps every 2 s, and her bonuses add no time";
    TakeRewardAndLeave(game, "Good try!");
}

TEST(Hoops, ATieIsAWin) {
    Race game;
    game.WaitForGo();
    game.Timer().Stop();
    ExpectWinner(game, game.Player(), game.Enemy());
}

TEST(Hoops, TheLastJumpCountsAlsoWhenTheResultComesFirst) {
    Race game;
    game.WaitForGo();
    Queue(game, game.Player(), playersRow, 9);
    game.Timer().Stop();
    game.Run(1.6);
    const int landed = game.Player().Score();
    game.Run(1);
    EXPECT_EQ(game.Player().Score(), landed + 1);
    TakeRewardAndLeave(game, "Hooray!");
}

TEST(Hoops, ButtonsComeOneByOneAndThenSwapTheirColours) {
    Race game;
    Hand hand(game);
    game.WaitForGo();
    const auto isHinted = [&](size_t button) {
        return bool(game.Buttons().at(button)->GetBelow<Engine::SkeletonPlayer>());
    };
    for (int id = 0; id < 5; ++id) {
        ASSERT_EQ(game.Buttons().size(), size_t(id + 1));
        EXPECT_EQ(game.NextID(), id);
        EXPECT_TRUE(isHinted(size_t(id)));
        if (id == 2) {
            game.Choose(hand, 0);
            EXPECT_FALSE(isHinted(2));
            EXPECT_EQ(game.Buttons().size(), 3u);
        }
        game.Choose(hand, id);
    }

    std::set<std::vector<int>> orders;
    for (int press = 0; press < 4; ++press) {
        game.Choose(hand, (game.NextID() + 1) % 5);
        std::vector<int> order;
        for (const auto& button : game.Buttons()) {
            order.push_back(button->ID);
            EXPECT_EQ(button->Get<Engine::Image>()->color, ColorData().GetColor(button->ID));
        }
        orders.insert(order);
    }
    EXPECT_GT(orders.size(), 2u) << "wrong presses swap too";
    EXPECT_EQ(game.Player().Score(), 5);
}

TEST(Hoops, AWrongButtonShakesTheHoopFlashesAndSoonTheHandShowsTheRightOne) {
    Race game;
    Hand hand(game);
    game.WaitForGo();
    game.Choose(hand, 0);
    const auto& hint = game.Get<IdleHint>("Tray");
    const auto& light = *game.Field().GetCurrentHoop(playersRow)->object->Find("Light");
    const auto& wrong = *game.Buttons()[0]->transform;
    const float rest = wrong.Position().x;
    float shift = 0, brightness = 0;
    for (int press = 0; press < 4; ++press) { // she is sure of it
        game.Tap(*wrong.object);
        game.RunUntil(
            [&] {
                shift = std::max(shift, std::abs(wrong.Position().x - rest));
                brightness = std::max(brightness, light.Get<Engine::SpriteRenderer>()->color.a);
                return false;
            },
            0.65);
        EXPECT_FALSE(hint.Shown().point);
    }
    EXPECT_GT(shift, 0.1f);
    EXPECT_GT(brightness, 0.9f);
    game.Run(0.5);
    EXPECT_EQ(hint.Shown().point, game.Buttons()[1]->transform);
    game.Tap(*wrong.object);
    game.Run(0.2);
    EXPECT_TRUE(hint.Shown().point) << "it stays";
    game.Tap(*game.Buttons()[1]->object);
    game.Run(0.2);
    EXPECT_FALSE(hint.Shown().point);
}

TEST(Hoops, WhoTapsTheHoopsThemselvesIsShownTheButton) {
    Race game;
    Hand hand(game);
    game.WaitForGo();
    for (int id = 0; id < 5; ++id) game.Choose(hand, id); // until then each new button has a hand of its own
    for (int tap = 0; tap < 8; ++tap) {
        game.Tap(*game.Field().GetCurrentHoop(playersRow)->object);
        game.Run(0.9);
    }
    const auto& shown = game.Get<IdleHint>("Tray").Shown().point;
    EXPECT_TRUE(shown && shown->Get<InputButton>()->ID == game.NextID());
}

TEST(Hoops, WhoOnlyFollowsTheHandWins) {
    Race game;
    Hand hand(game);
    const IdleHint& hint = game.Get<IdleHint>("Tray");
    game.WaitForGo();
    for (int id = 0; id < 5; ++id) game.Choose(hand, id); // until then each new button has a hand of its own
    while (game.RunUntil([&] { return hint.Shown().point || !game.IsOn(); }, 10) && game.IsOn()) {
        game.Run(0.8);
        game.Choose(hand, game.NextID());
    }
    ExpectWinner(game, game.Player(), game.Enemy());
}

TEST(Hoops, ASecondTapOnTheRightColourIsNoMistake) {
    Race game;
    game.WaitForGo();
    for (int jump = 0; jump < 17; ++jump) { // the buttons swap their colours from the fifth on
        const auto buttons = game.Buttons();
        const auto right = std::ranges::find(buttons, game.NextID(), [](const auto& one) { return one->ID; });
        const Engine::Spot spot(*(*right)->object);
        game.Tap(spot);
        game.Run(0.03 * (jump % 6));
        game.Press(spot);
        game.Run(0.1);
        game.Release();
        EXPECT_FALSE(
            KOZ::AudioController::IsSoundPlaying("SFX_color_button_jump_wrong_click", KOZ::StreamGroup::FX))
            << jump;
        game.Run(0.6);
    }
    EXPECT_EQ(game.Player().ScoreToCome(), 17);
}

TEST(Hoops, PressesCountDuringTheCountdown) {
    Race game;
    game.Touch(game.Buttons()[0]);
    game.Run(1);
    EXPECT_FALSE(game.IsOn());
    EXPECT_EQ(game.Player().Score(), 1);
}

TEST(Hoops, JumpsWaitTheirTurnAndTheResultDropsThoseThatStillWait) {
    Race game;
    game.WaitForGo();
    Queue(game, game.Player(), playersRow, 6);
    ASSERT_TRUE(game.RunUntil([&] { return game.Player().Score() == 2; }, 2));
    game.Player().ActivateFunAnimation();
    game.Run(0.1);
    EXPECT_NE(MoveOf(game.Player()), "joy_1");
    game.Run(3);
    EXPECT_EQ(game.Player().Score(), 3);
    EXPECT_EQ(MoveOf(game.Player()), "joy_1");
}

TEST(Hoops, TheEleventhHoopGivesTimeAndALeadHurriesTheOpponent) {
    Race game;
    std::vector<int> scoresAtBonus;
    game.Timer().OnCurrentTimeChanged.Add(&game.Timer(),
                                          [&] { scoresAtBonus.push_back(game.Player().Score()); });
    game.WaitForGo();
    Queue(game, game.Player(), playersRow, 15);
    game.Run(15);
    EXPECT_EQ(scoresAtBonus, std::vector{10});
    EXPECT_NEAR(game.Timer().CurrentTime(), game.Timer().MaxTime() - 15 + 5, 0.1);
    EXPECT_GT(game.Enemy().Score(), 11);
}

TEST(Hoops, AJumpThatEndsAfterTheMatchAddsNoTime) {
    Race game;
    game.WaitForGo();
    Queue(game, game.Player(), playersRow, 11);
    ASSERT_TRUE(game.RunUntil([&] { return game.Player().Score() == 10; }));
    game.Timer().Stop();
    ASSERT_TRUE(game.RunUntil([&] { return game.Player().Score() == 11; }, 1));
    EXPECT_EQ(game.Timer().CurrentTime(), 0);
}

TEST(Hoops, APassedHoopIsUsedAgainOnlyBehindThePlayer) {
    Race game;
    const auto first = game.Field().GetCurrentHoop(playersRow);
    first->Passed = true;
    first->transform->SetX(100);
    game.Run(0.1);
    EXPECT_NE(game.Field().GetHoops(0)[0], first);
    first->transform->SetX(-100);
    EXPECT_EQ(game.Field().GetHoops(0)[0], first);
}

TEST(Hoops, NobodyRacesAgainstHerself) {
    Race game({.character = "Nika"});
    EXPECT_NE(game.Enemy().Name(), game.Player().Name());

    std::vector<std::string> lastShown;
    auto& preview = game.Get<Game::MiniGames::CharactersPreview>("/Preview");
    ASSERT_TRUE(game.RunUntil([&] { return !preview.IsShown(); }));
    for (const auto& label : preview.object->GetAllBelow<Engine::Label>(true))
        lastShown.push_back(label->text);
    EXPECT_EQ(std::ranges::count(lastShown, game.Enemy().Name()), 1) << "the preview shows who races";
}

TEST(Hoops, IsEnteredFromTheClubAndCanBeLeftInMidJump) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Hoops/Entrance", "Hoops"));
    ASSERT_TRUE(club.RunUntil([&] { return club.Get<FixedUpdateTimer>("/Timer").IsEnabled(); }));
    club.Tap("Button1");
    club.Run(0.2);
    club.Tap("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(club.RunUntilBack());
}

TEST(Hoops, ARivalOutOfThePictureIsPointedAt) {
    Race game;
    const Ref<Engine::Object> marker = game["/Frame/Camera/Rival"].Find("Marker");
    const auto inView = [&] {
        return Vec2(marker->transform->Position()) - Engine::Camera::Main()->View().Center();
    };
    game.WaitForGo();
    EXPECT_FALSE(marker->IsShown());
    const float halfWidth = Engine::Camera::Main()->Size().x / 2;

    ASSERT_TRUE(game.RunUntil([&] { return marker->IsShown(); })) << "who doesn't jump is left behind";
    game.Run(0.5);
    EXPECT_NEAR(inView().x, halfWidth - 1.4f, 0.3f);

    for (int pass = 0; pass < 2; ++pass) Queue(game, game.Player(), playersRow, 12);
    ASSERT_TRUE(game.RunUntil([&] { return !marker->IsShown(); })) << "they meet";
    ASSERT_TRUE(game.RunUntil([&] { return marker->IsShown(); })) << "she is behind";
    game.Run(0.5);
    EXPECT_NEAR(inView().x, 1.4f - halfWidth, 0.3f);
}
