#include "Player.h"

#include "engine/device/Screen.h"
#include "framework/audio/AudioController.h"
#include "metagame/finger_hints/Finger.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"

namespace Game::RurerEdar::DanceBattle::Scripts {
namespace {

using Engine::Diamonds, Engine::diamondsKey;
std::string Shown(const char* label) { return Ui().object->Find(label)->Get<Engine::Label>()->text; }
std::string Clock() { return Shown("Canvas/Top/Clock/Time"); }
int PlayerScore() { return std::stoi(Shown("Canvas/Top/PlayerScore/Count")); }
int EnemyScore() { return std::stoi(Shown("Canvas/Top/EnemyScore/Count")); }
bool Sounds(const char* name, KOZ::StreamGroup group = KOZ::StreamGroup::FX) {
    return KOZ::AudioController::IsSoundPlaying(name, group);
}

Object& Doll(const Ref<Object>& place) { return *place->GetBelow<Character>()->object; }
Object& PlayerDoll() { return Doll(World::Find<Environment>()->playerParent); }
Object& EnemyDoll() { return Doll(World::Find<Environment>()->enemyParent); }
std::string MoveOf(Object& doll) { return doll.Get<Engine::SkeletonPlayer>()->Playing(); }

bool Cheers(const Ref<MiniGames::Spectator>& onlooker) { return MoveOf(*onlooker->object) == "joy_2"; }

int WrongId() { return Asked().size() == 2 ? 3 : (Asked().front() + 1) % 4; }

struct Roof : Play {
    explicit Roof(std::string character = "", int seed = 7)
        : Play({.scene = "DanceBattle", .store = {{diamondsKey, 0}}, .seed = seed, .character = character}) {}

    void AwaitStart() { ASSERT_TRUE(RunUntil(HasBegun)); }
    void CopyMove() { Copy(*this, hand); }
    void DanceUntilPair() {
        while (Asked().size() != 2) {
            CopyMove();
            Run(0.3);
        }
    }
    void LeaveSeconds(float seconds) {
        World::Find<Timer>()->Begin();
        World::Find<Timer>()->AddTime(seconds - roundTime);
    }

    static constexpr float roundTime = 60;
    Hand hand{*this};
};

TEST(DanceBattle, IsWonFromTheClubAndPaidOnce) {
    Location::RealClub club(LocationType::DANCE_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Stage/Entrance", "DanceBattle"));
    const int before = Diamonds();
    DanceToTheEnd(club);
    EXPECT_GT(PlayerScore(), EnemyScore());
    EXPECT_EQ(MoveOf(PlayerDoll()), "joy_1");
    EXPECT_EQ(MoveOf(EnemyDoll()), "sad");
    EXPECT_EQ(Diamonds(), before + 30);
    club.Run(2.8);
    EXPECT_EQ(MoveOf(PlayerDoll()), "dance_idle_0") << "once is enough";
    ASSERT_TRUE(club.RunUntil(Engine::HasEndPanel, 0.3));
    EXPECT_TRUE(Engine::DoubleRewardAndLeave(club, "RurerEdarLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(DanceBattle, WhoOnlyWatchesIsShownHowAndLoses) {
    Roof game;
    EXPECT_EQ(Clock(), "01:00");
    game.AwaitStart();
    game.Run(2.8);
    EXPECT_FALSE(World::Find<KOZ_Tutorials::Finger>());
    game.Run(0.4);
    EXPECT_TRUE(World::Find<KOZ_Tutorials::Finger>());

    const auto isTold = [] { return Sounds("variduv_42", KOZ::StreamGroup::VOICE); };
    EXPECT_TRUE(game.RunUntil([&] { return !isTold(); }, 3));
    EXPECT_TRUE(game.RunUntil(isTold, 10));

    ASSERT_TRUE(game.RunUntil([] { return Sounds("tick"); }, 60));
    EXPECT_EQ(Clock(), "00:05");
    ASSERT_TRUE(game.RunUntil(IsOver));
    const int enemyScore = EnemyScore();
    EXPECT_EQ(Clock(), "00:00");
    EXPECT_EQ(MoveOf(PlayerDoll()), "sad");
    EXPECT_TRUE(std::ranges::none_of(World::FindAll<MiniGames::Spectator>(), Cheers));
    EXPECT_EQ(Diamonds(), 10);

    game.Run(2.8);
    EXPECT_FALSE(Engine::HasEndPanel());
    game.Run(12);
    EXPECT_TRUE(Engine::HasEndPanel());
    EXPECT_FALSE(World::Find<Bonus>());
    EXPECT_EQ(MoveOf(PlayerDoll()), "dance_idle_0");
    EXPECT_EQ(EnemyScore(), enemyScore);
    EXPECT_EQ(Diamonds(), 10);
}

TEST(DanceBattle, ATieIsAWin) {
    Roof game;
    game.AwaitStart();
    game.LeaveSeconds(0.5f);
    ASSERT_TRUE(game.RunUntil(IsOver));
    EXPECT_EQ(EnemyScore(), 0);
    EXPECT_TRUE(std::ranges::all_of(World::FindAll<MiniGames::Spectator>(), Cheers));
    EXPECT_EQ(Diamonds(), 30);
}

TEST(DanceBattle, NobodyDancesAgainstHerself) {
    for (const auto& [player, enemy] : {std::pair{"Vera", "Romy"}, {"Romy", "Teo"}}) {
        Roof game(player);
        EXPECT_EQ(Shown("Canvas/Top/PlayerScore/Name"), player);
        EXPECT_EQ(Shown("Canvas/Top/EnemyScore/Name"), enemy);
    }
}

TEST(DanceBattle, QuickMovesAreDancedInTurnAndCountedWhenTheyLand) {
    Roof game;
    game.AwaitStart();
    std::vector<std::string> earned;
    for (int move = 0; move < 3; ++move) {
        for (const int id : Asked())
            earned.push_back(World::Find<ActionInfoProvider>()->GetAnimationName(id));
        game.CopyMove();
    }
    EXPECT_EQ(PlayerScore(), 0);
    for (const std::string& name : earned) {
        EXPECT_EQ(MoveOf(PlayerDoll()), name);
        game.Run(0.52);
    }
    EXPECT_EQ(MoveOf(PlayerDoll()), "dance_idle_0");
    EXPECT_EQ(PlayerScore(), 3);
}

TEST(DanceBattle, WhoTapsAMoveInTheStripIsShownTheButton) {
    Roof game;
    game.AwaitStart();
    game.Run(0.5);
    const Object& move = *Ui().playerActionsViewContainer->CurrentActionView()->object;
    const auto isPointedOut = [](int id) {
        return Ui().inputPanel->Children().at(size_t(id))->Find("Icon")->transform->Scale().x != 1;
    };
    game.Tap(move);
    game.Run(0.05);
    for (int id = 0; id < 4; ++id) EXPECT_EQ(isPointedOut(id), id == Asked().front()) << id;
    EXPECT_EQ(PlayerScore(), 0);

    const auto balloon = World::Find<BonusFactory>()->GetBonus();
    balloon->transform->SetPosition(move.transform->Position() + Vec3(0, 1.2f, 0));
    game.Tap(move);
    EXPECT_FALSE(balloon->object->IsActive()) << "it is in front";
}

TEST(DanceBattle, BothStripsKeepTheCurrentMoveInPlaceAndReuseTheirViews) {
    Roof game;
    game.AwaitStart();
    for (int move = 0; move < 20; ++move) {
        game.CopyMove();
        game.Run(0.6);
    }
    const int enemyScore = EnemyScore();
    game.RunUntil([&] { return EnemyScore() > enemyScore; });
    game.Run(0.6);
    for (const auto& strip : {Ui().playerActionsViewContainer, Ui().enemyActionsViewContainer}) {
        EXPECT_LT(Distance(Vec2(strip->CurrentActionView()->transform->Position()),
                           Vec2(strip->transform->Position())),
                  0.01f);
        const auto views = strip->object->GetAllBelow<ActionView>();
        EXPECT_EQ(views.size(), 6u);
        for (const auto& view : views)
            EXPECT_EQ(view->object->Find("Icons")->GetAllBelow<Engine::Image>().size(),
                      view->Action()->IDs.size());
    }
}

TEST(DanceBattle, TheCrowdDancesAlong) {
    Roof game;
    game.AwaitStart();
    const std::string move = World::Find<ActionInfoProvider>()->GetAnimationName(Asked().front());
    const auto crowd = World::FindAll<MiniGames::Spectator>();
    EXPECT_GT(crowd.size(), 1u);
    game.CopyMove();
    for (const auto& onlooker : crowd) EXPECT_EQ(MoveOf(*onlooker->object), move);
    game.Run(1);
    for (const auto& onlooker : crowd) EXPECT_NE(MoveOf(*onlooker->object), move);
}

TEST(DanceBattle, AWrongButtonSendsAllButtonsToOtherPlaces) {
    Roof game;
    game.AwaitStart();
    game.CopyMove();
    std::vector<Vec2> before;
    for (int id = 0; id < 4; ++id) before.push_back(Button(id).screen);

    game.Tap(Button(WrongId()));
    EXPECT_EQ(MoveOf(PlayerDoll()), "no");
    game.Run(0.1);
    game.CopyMove(); // in the air they are deaf
    game.Run(0.7);
    EXPECT_EQ(PlayerScore(), 1);
    for (int id = 0; id < 4; ++id) {
        const auto isHere = [&](Vec2 place) { return Distance(place, Button(id).screen) < 1; };
        EXPECT_FALSE(isHere(before[id]));
        EXPECT_TRUE(std::ranges::any_of(before, isHere));
    }
    game.CopyMove();
    EXPECT_NE(MoveOf(PlayerDoll()), "no");
    game.Run(0.6);
    EXPECT_EQ(PlayerScore(), 2);
}

TEST(DanceBattle, WhoTapsOnAfterAMistakeIsHeardWhenTheRightButtonLandsThere) {
    for (const double held : {0.1, 0.3, 0.5}) {
        Roof game;
        game.AwaitStart();
        game.LeaveSeconds(600);
        for (int landed = 0; landed < 3 && !IsOver(); game.CopyMove(), game.Run(0.6)) {
            if (Asked().size() == 2) continue;
            const auto move = Ui().playerActionsViewContainer->CurrentActionView()->Action();
            const Vec2 place = Button(WrongId()).screen;
            const auto tap = [&] {
                game.Press(place);
                game.Run(held);
                game.Release();
                game.Run(0.1);
            };
            tap();
            for (const double end = game.Played() + 0.5; game.Played() < end;) tap();
            if (Distance(Button(Asked().front()).screen, place) > 1) continue;
            ++landed;
            tap();
            EXPECT_NE(Ui().playerActionsViewContainer->CurrentActionView()->Action(), move) << held;
        }
        EXPECT_FALSE(IsOver());
    }
}

TEST(DanceBattle, WhoTapsEverythingTwiceMakesNoMistake) {
    for (const double pause : {0.1, 0.2, 0.3}) {
        Roof game;
        game.AwaitStart();
        for (int move = 0; move < 25; ++move) {
            const std::vector<int> ids = Asked();
            for (int tap = 0; tap < 2; ++tap) {
                game.hand.Press(Button(ids.front()));
                if (ids.size() == 2) game.Tap(Button(ids.back()), 2);
                game.Release();
                game.Run(pause);
            }
            game.Run(0.5);
            ASSERT_FALSE(Sounds("SFX_move_buttons")) << "move " << move << " with a pause of " << pause;
        }
        EXPECT_GE(PlayerScore(), 25);
    }
}

TEST(DanceBattle, WhoErrsAgainAndAgainIsShownTheButtonAtOnce) {
    Roof game;
    game.AwaitStart();
    for (const bool isShown : {false, false, true}) {
        game.Tap(Button(WrongId()));
        game.Run(0.8);
        EXPECT_EQ(bool(World::Find<KOZ_Tutorials::Finger>()), isShown);
    }
}

TEST(DanceBattle, WhoTapsAPairOneAfterTheOtherIsShownToSlide) {
    Roof game;
    game.AwaitStart();
    game.DanceUntilPair();
    const auto hands = [] { return World::FindAll<KOZ_Tutorials::Finger>().size(); };
    for (const size_t shown : {2, 1}) {
        game.Tap(Button(Asked().front()));
        game.Run(1.1);
        EXPECT_EQ(hands(), shown);
    }
    const int score = PlayerScore();
    game.Drag(Button(Asked().front()), Button(Asked().back()));
    game.Run(0.6);
    EXPECT_EQ(PlayerScore(), score + 1);
    EXPECT_EQ(hands(), 0u);
    game.DanceUntilPair();
    game.Run(1.1);
    EXPECT_EQ(hands(), 1u) << "also at the next pair";
}

TEST(DanceBattle, BothDancersAreGladOfATapButGoOnDancing) {
    Roof game;
    game.AwaitStart();
    for (Object* doll : {&PlayerDoll(), &EnemyDoll()}) {
        game.Tap(Spot(*doll).screen + Vec2{0, 100});
        EXPECT_EQ(MoveOf(*doll), "joy_1");
    }
    const std::string move = World::Find<ActionInfoProvider>()->GetAnimationName(Asked().front());
    game.CopyMove();
    game.Tap(Spot(PlayerDoll()).screen + Vec2{0, 100});
    EXPECT_EQ(MoveOf(PlayerDoll()), move);
}

TEST(DanceBattle, TheFirstPairIsExplainedAndGetsTwoHands) {
    Roof game;
    game.AwaitStart();
    game.DanceUntilPair();
    EXPECT_TRUE(Sounds("variduv_43", KOZ::StreamGroup::VOICE));
    game.Run(5);
    EXPECT_EQ(World::FindAll<KOZ_Tutorials::Finger>().size(), 2u);
    game.CopyMove();
    game.DanceUntilPair();
    EXPECT_FALSE(Sounds("variduv_43", KOZ::StreamGroup::VOICE));
}

TEST(DanceBattle, APairIsPressedHoweverLateTheFingersAreLifted) {
    Roof game;
    game.AwaitStart();
    for (const double held : {0.1, 0.3, 0.7}) {
        game.DanceUntilPair();
        game.Run(0.6);
        const int score = PlayerScore();
        const std::vector<int> ids = Asked();
        game.Press(Button(ids.front()), 1);
        game.Press(Button(ids.back()), 2);
        game.Run(0.2);
        game.Release(2);
        game.Run(held);
        game.Release(1);
        game.Run(0.6);
        EXPECT_EQ(PlayerScore(), score + 1) << held;
        EXPECT_FALSE(Sounds("SFX_move_buttons")) << held;
    }
}

TEST(DanceBattle, OneFingerOrAMouseDancesPairsBySliding) {
    for (const int finger : {1, Engine::Fingers::mouse}) {
        Roof game;
        game.AwaitStart();
        int pairs = 0;
        for (int move = 1; move <= 20; ++move) {
            const std::vector<int> ids = Asked();
            pairs += ids.size() == 2;
            // a single move is a tap that wobbles
            game.Drag(Button(ids.back()).screen + Vec2{40, 0}, Button(ids.front()), finger);
            game.Run(0.6);
            ASSERT_EQ(PlayerScore(), move);
            ASSERT_FALSE(Sounds("SFX_move_buttons"));
        }
        EXPECT_GT(pairs, 0);
    }
}

TEST(DanceBattle, AFingerThatSlipsOntoTheNextButtonPressesTheOneOnWhichItCameDown) {
    Roof game;
    game.AwaitStart();
    for (int move = 1; move <= 12; ++move) {
        if (Asked().size() == 2) {
            game.CopyMove();
        } else {
            const Vec2 from = Button(Asked().front()).screen, to = Button(WrongId()).screen;
            game.Drag(from + (to - from).Normalized() * 40, to - (to - from).Normalized() * 40);
        }
        game.Run(0.6);
        ASSERT_EQ(PlayerScore(), move);
        ASSERT_FALSE(Sounds("SFX_move_buttons"));
    }
}

TEST(DanceBattle, APairHalfPressedAtTheEndIsNoMistake) {
    Roof game;
    game.AwaitStart();
    game.DanceUntilPair();
    game.Tap(Button(Asked().front()));
    game.LeaveSeconds(0.05f);
    game.Run(0.5);
    ASSERT_TRUE(IsOver());
    EXPECT_EQ(MoveOf(PlayerDoll()), "joy_1");
    EXPECT_FALSE(Sounds("SFX_move_buttons"));
}

TEST(DanceBattle, ABalloonGivesFiveSecondsAndComesAgain) {
    Roof game;
    game.AwaitStart();
    game.Run(12.5);
    const auto balloon = World::Find<Bonus>();
    ASSERT_TRUE(balloon);
    EXPECT_EQ(Clock(), "00:47");
    game.Tap(*balloon->object->Find("Balloon"));
    game.Run(0.05);
    EXPECT_EQ(Clock(), "00:52");
    EXPECT_FALSE(balloon->object->IsActive());
    game.Run(8);
    EXPECT_EQ(World::Find<Bonus>(), balloon);
}

TEST(DanceBattle, BalloonsRiseBetweenTheButtonsOnAnyScreen) {
    for (const auto& [width, height] : {std::pair{1280, 720}, {1024, 768}, {2340, 1080}}) {
        Engine::Screen::Resize(width, height);
        for (int seed = 1; seed <= 4; ++seed) {
            Roof game("", seed);
            game.AwaitStart();
            game.Run(11);
            const float balloon = Spot(*World::Find<Bonus>()->object->Find("Balloon")).screen.x;
            const float room = 0.13f * std::min(float(height), float(width) * 9 / 16); // half of each
            EXPECT_GT(balloon, Button(1).screen.x + room) << width << " " << seed;
            EXPECT_LT(balloon, Button(2).screen.x - room) << width << " " << seed;
        }
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(DanceBattle, CanBeLeftWhileTheButtonsJump) {
    Roof game;
    game.AwaitStart();
    game.Tap(Button(WrongId()));
    game.Tap("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(game.RunUntilScene("RurerEdarLocation"));
    EXPECT_EQ(Diamonds(), 0);
}

} // namespace
} // namespace Game::RurerEdar::DanceBattle::Scripts
