#include "Player.h"

#include "engine/draw/Display.h"
#include "engine/sound/SoundSource.h"
#include "framework/audio/AudioControllerBase.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "StartedSounds.h"

namespace Game::RurerEdar::ConnectPair {
namespace {

using Engine::Hand;
using Engine::Play;
using Engine::SpriteRenderer;

using Engine::Diamonds;
bool Sounds(const char* name) { return KOZ::AudioControllerBase::IsSoundPlaying(name); }
float MusicVolume() {
    for (const auto& source : World::FindAll<Engine::SoundSource>())
        if (source->IsPlaying() && source->loop) return source->volume;
    return 0;
}
auto Hands() { return World::FindAll<KOZ_Tutorials::Finger>(); }

std::vector<Ref<Podium>> LitPodiums() {
    auto lit = World::FindAll<Podium>();
    std::erase_if(lit, [](const Ref<Podium>& podium) {
        return !podium->GetBelow<Light>()->Get<SpriteRenderer>()->IsEnabled();
    });
    return lit;
}

void Move(Play& game, const Ref<InputButton>& first, const Ref<InputButton>& second) {
    game.Tap(*first->object);
    game.Tap(*second->object);
}
void Miss(Play& game) {
    Move(game, ButtonsOf(0)[0], ButtonsOf(1)[0]);
    game.Run(0.6);
}
void Match(Play& game, int pair) {
    Move(game, ButtonsOf(pair)[0], ButtonsOf(pair)[1]);
    game.Run(0.6);
}

/// One of the round's bonus buttons, whatever the lot had put under it.
Object& BonusButton(InputType type) {
    const auto button = ButtonsOf(noPair).at(0);
    button->initializer->Initialize(type);
    return *button->object;
}

TEST(ConnectPair, IsPlayedFromTheClubThroughLessonAndAllRoundsAndBack) {
    ::Location::RealClub game(LocationType::DANCE_CLUB);
    ASSERT_TRUE(game.EnterGame("/Zones/Bar/Entrance", sceneName));
    const int before = Diamonds();
    EXPECT_TRUE(Sounds("variduv_52"));

    for (int step = 0; step < 4; ++step) {
        game.Run(1);
        EXPECT_FALSE(Engine::Preferences::Has(lessonKey));
        EXPECT_EQ(AwakeButtons().size(), size_t(step % 2 + 1));
        ASSERT_EQ(Hands().size(), 1u);
        game.Tap(*Hands()[0]->object);
    }
    EXPECT_TRUE(Engine::Preferences::Has(lessonKey));
    EXPECT_TRUE(Hands().empty());
    game.Run(1);

    ASSERT_TRUE(Player(game, Hand(game), 10).PlayToTheEnd());
    const int won = Won();
    EXPECT_GE(won, 30);
    EXPECT_EQ(Diamonds(), before + won);
    ASSERT_TRUE(DoubleRewardAndLeave(game, "RurerEdarLocation"));
    EXPECT_EQ(Diamonds(), before + 2 * won);
    EXPECT_FALSE(Sounds("VUB Fizzet Music 9 Loop"));
}

TEST(ConnectPair, NoCounterCoversADollAndTheDeskNoPodiumOnAnyScreen) {
    constexpr float dollHeight = 4.1f, podiumHeight = 1.3f;
    Play game(AfterLesson());
    for (const auto& [width, height] : {std::pair{2340, 1080}, {1024, 768}, {1280, 720}}) {
        Engine::Display::Resize(width, height);
        game.Run(0.1);
        const auto desk = World::FindAll<RemoteControl>().at(0)->GetBelow<SpriteRenderer>()->Bounds();
        const float counters = game.Get<Engine::Rectangle>("Heart").WorldCorners()[0].y;
        for (const auto& podium : World::FindAll<Podium>()) {
            const float floor = podium->Place()->Position().y;
            EXPECT_GT(floor - podiumHeight, desk.Max().y) << width;
            EXPECT_LT(floor + dollHeight, counters) << width;
        }
    }
}

TEST(ConnectPair, TheLessonSaysAgainWhatIsToBeDoneAndMoreRarelyUntilItIsDone) {
    Play game({.scene = sceneName});
    const Engine::StartedSounds sounds;
    const auto untilSaid = [&] {
        const double from = game.Played();
        const int before = sounds.Count("VOICE variduv_52");
        EXPECT_TRUE(game.RunUntil([&] { return sounds.Count("VOICE variduv_52") > before; }, 60));
        return game.Played() - from;
    };
    const double first = untilSaid();
    EXPECT_LT(first, 10);
    EXPECT_GT(untilSaid(), 1.5 * first);
    EXPECT_GT(untilSaid(), 3 * first);
    game.Tap(*AwakeButtons().at(0)->object);
    EXPECT_LT(untilSaid(), 10) << "the next button is a new task";
}

TEST(ConnectPair, ALessonThatIsLeftComesAgain) {
    Play game({.scene = sceneName});
    game.Tap(*AwakeButtons().at(0)->object);
    game.Run(1);
    game.Touch("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("RurerEdarLocation"));
    EXPECT_FALSE(Engine::Preferences::Has(lessonKey));
    EXPECT_TRUE(Hands().empty());
}

TEST(ConnectPair, TwoPressesAreAMoveAndOnlyTwinsAreTaken) {
    Play game(AfterLesson());
    const int moves = MovesLeft();
    const InputButtons pink = ButtonsOf(0), blue = ButtonsOf(1);

    Move(game, pink[0], pink[0]);
    EXPECT_EQ(MovesLeft(), moves);
    ASSERT_EQ(LitPodiums().size(), 1u);
    EXPECT_EQ(LitPodiums()[0]->Identifier(), 0);

    Move(game, blue[0], blue[1]);
    EXPECT_EQ(MovesLeft(), moves - 1);
    EXPECT_TRUE(ShowsDoll(*blue[0]));
    EXPECT_FALSE(ShowsDoll(*blue[1])) << "a third button";
    game.Run(0.55);
    EXPECT_TRUE(Sounds("SFX_wrong_pair"));
    EXPECT_TRUE(LitPodiums().empty());
    EXPECT_FALSE(ShowsDoll(*pink[0]));
    EXPECT_EQ(AwakeButtons().size(), 6u);

    Match(game, 0);
    EXPECT_TRUE(Sounds("SFX_right_pair"));
    EXPECT_TRUE(ButtonsOf(0).empty());
    Move(game, pink[0], pink[1]);
    EXPECT_EQ(MovesLeft(), moves - 2) << "a pair that is found can't be pressed";
}

TEST(ConnectPair, WhoPressesOnlyWhatTheHandShowsWinsAllRounds) {
    Play game(AfterLesson());
    while (game.RunUntil([] { return !Hands().empty(); }, 16)) game.Tap(*Hands()[0]->object);
    game.Run(2);
    EXPECT_EQ(EndPanels(), 1);
    EXPECT_EQ(Won(), 30);
    EXPECT_LT(game.Played(), 120) << "the hand keeps her waiting";
}

TEST(ConnectPair, WhoLooksForPairsByHerselfHasTimeToThink) {
    Play game(AfterLesson());
    for (int moves = 0; moves < 3; ++moves) Miss(game);
    game.Run(12);
    EXPECT_TRUE(Hands().empty());
    EXPECT_TRUE(game.RunUntil([] { return !Hands().empty(); }, 4));
}

TEST(ConnectPair, WhoTapsTheDollsThemselvesIsShownTheDesk) {
    Play game(AfterLesson());
    Vec2 doll;
    for (const auto& podium : World::FindAll<Podium>())
        if (const auto& twin = podium->GetCharacter())
            doll = Engine::Camera::Main()->WorldToScreen(twin->transform->ToWorld({0, 2}));
    game.Tap(doll);
    game.Run(0.5);
    EXPECT_TRUE(Hands().empty());
    game.Tap(doll);
    ASSERT_EQ(Hands().size(), 1u);
    game.Tap(*Hands()[0]->object);
    EXPECT_EQ(LitPodiums().size(), 1u);
    EXPECT_TRUE(Hands().empty()) << "she has found out";
    for (int second = 0; second < 7; ++second) {
        game.Tap({640, 500}); // between the dolls
        game.Run(1);
    }
    EXPECT_EQ(Hands().size(), 1u);
}

TEST(ConnectPair, TwinsAnswerWhetherTheyAreAPair) {
    Play game(AfterLesson());
    const auto movesOnStage = [&] {
        std::multiset<std::string> moves;
        for (const auto& podium : World::FindAll<Podium>())
            if (podium->GetCharacter()) moves.insert(podium->GetBelow<Engine::SkeletonPlayer>()->Playing());
        return moves;
    };
    Miss(game);
    EXPECT_EQ(movesOnStage().count("no"), 2u);
    Match(game, 0);
    EXPECT_EQ(movesOnStage().count("joy_1"), 2u);
}

TEST(ConnectPair, TheLastMoveMayWinAndThenAllDanceBehindTheBlocker) {
    for (const bool ballIsOn : {false, true}) {
        Play game(AfterLesson());
        const DiscoBall& ball = game.Get<DiscoBall>("/Stage/Ball");
        const Object& ballButton = *World::FindAll<ActivityButton>().at(0)->object;
        if (ballIsOn) game.Tap(ballButton);
        while (MovesLeft() > 2) Miss(game);
        Match(game, 0);
        Match(game, 1);
        game.Run(1);
        EXPECT_TRUE(IsShown("Banner"));
        game.Tap(ballButton);
        EXPECT_EQ(ball.IsActive(), ballIsOn);

        game.Run(2);
        EXPECT_FALSE(IsShown("Banner"));
        EXPECT_TRUE(ball.IsActive());
        ASSERT_EQ(LitPodiums().size(), 4u);
        for (const auto& podium : LitPodiums())
            EXPECT_TRUE(podium->GetBelow<Engine::SkeletonPlayer>()->Playing().starts_with("dancing_"));

        game.Run(3.5);
        EXPECT_EQ(ball.IsActive(), ballIsOn);
        EXPECT_TRUE(LitPodiums().empty());
        EXPECT_EQ(AwakeButtons().size(), 8u);
        EXPECT_EQ(Won(), 5);
        EXPECT_EQ(Diamonds(), 0);
    }
}

TEST(ConnectPair, ABonusCostsNoMoveAndLeavesTheOpenDollOpen) {
    const struct {
        InputType type;
        int moves, diamonds;
        bool confetti;
    } cases[] = {{InputType::Bonus_Plus_Move, 1, 0, false},
                 {InputType::Diamond, 0, 5, false},
                 {InputType::Fun, 0, 0, true}};
    for (const auto& bonus : cases) {
        Play game(AfterLesson());
        const int moves = MovesLeft();
        const InputButtons twins = ButtonsOf(0);
        Object& button = BonusButton(bonus.type);
        game.Tap(*twins[0]->object);
        game.Tap(button);
        game.Run(0.8);
        EXPECT_EQ(game.Get<Engine::Particles>("/Fun").IsPlaying(), bonus.confetti);
        game.Tap(*twins[1]->object);
        EXPECT_FALSE(ShowsDoll(*twins[1])) << "the second after a bonus";

        game.Run(3);
        EXPECT_EQ(MovesLeft(), moves + bonus.moves);
        EXPECT_EQ(game.Get<Engine::Rectangle>("Filler").SizeDelta(),
                  game.Get<MovesProgressBar>("Moves").UpdateFiller(1));
        EXPECT_EQ(Won(), bonus.diamonds);
        EXPECT_FALSE(IsAwake(*button.Get<InputButton>()));
        game.Tap(*twins[1]->object);
        game.Run(0.6);
        EXPECT_TRUE(ButtonsOf(0).empty());
    }
}

TEST(ConnectPair, OutOfMovesPaysOnceAlsoWhenABonusComesTooLate) {
    Play game(AfterLesson());
    game.Tap(BonusButton(InputType::Diamond));
    game.Run(1.1);
    while (MovesLeft() > 1) Miss(game);
    const auto pink = ButtonsOf(0)[0], blue = ButtonsOf(1)[0];
    Move(game, pink, blue);
    game.Run(0.05);
    game.Tap(BonusButton(InputType::Bonus_Plus_Move));
    game.Run(1.1);
    EXPECT_EQ(Diamonds(), 5);
    ASSERT_EQ(EndPanels(), 0);

    Move(game, pink, blue);
    EXPECT_FALSE(ShowsDoll(*pink));
    game.Get<Game>("/Game").CompleteGame();
    game.Run(3);
    EXPECT_EQ(Diamonds(), 5);
    EXPECT_EQ(EndPanels(), 1);
}

TEST(ConnectPair, WhoLosesTheFirstRoundIsComfortedAndNotCheered) {
    for (const int roundsWon : {0, 1}) {
        Play game(AfterLesson());
        if (roundsWon > 0) {
            Match(game, 0);
            Match(game, 1);
            ASSERT_TRUE(game.RunUntil([] { return AwakeButtons().size() == 8; }));
        }
        while (MovesLeft() > 0) Miss(game);
        ASSERT_TRUE(game.RunUntil(Engine::HasEndPanel, 2));
        EXPECT_EQ(IsShown("ConnectPairLosePanel"), roundsWon == 0);
        EXPECT_EQ(Diamonds(), 5 * roundsWon);
    }
}

TEST(ConnectPair, TheSwitchesWorkTheStage) {
    Play game(AfterLesson());
    for (const auto& [button, lamps] : {std::pair{"Bulb", "Bulbs"}, {"Star", "Lanterns"}}) {
        const SpriteRenderer& picture = game.Get<SpriteRenderer>(lamps);
        const auto dark = picture.sprite;
        game.Tap(button);
        EXPECT_NE(picture.sprite, dark);
        game.Tap(button);
        EXPECT_EQ(picture.sprite, dark);
    }

    const SpriteRenderer& flash = game.Get<SpriteRenderer>("Flash");
    game.Tap("Bolt");
    EXPECT_TRUE(flash.IsEnabled());
    game.Run(1.1);
    game.Tap("Bolt");
    EXPECT_FALSE(flash.IsEnabled()) << "switching off does not flicker";

    for (const double seconds : {0.2, 1.1}) { // in the middle of a flicker, and after it
        game.Get<Light>("Flash").Select();
        game.Get<Light>("Flash").ActivateBrokenLight();
        game.Run(seconds);
        if (seconds < 1) game.Get<Light>("Flash").Select();
        game.Run(0.1);
        EXPECT_TRUE(flash.IsEnabled());
        EXPECT_EQ(flash.color.a, 1);
    }
}

TEST(ConnectPair, TheFaderStopsAtItsEndsAndSetsMusicAndNotes) {
    Play game(AfterLesson());
    ASSERT_TRUE(Sounds("VUB Fizzet Music 9 Loop"));
    const Engine::Particles& notes = game.Get<Engine::Particles>("/Stage/SpeakerLeft/Notes");
    EXPECT_EQ(notes.rate, 3);
    const float fullVolume = MusicVolume();
    game.Drag("Knob", {900, 2});
    EXPECT_EQ(notes.rate, 0);
    EXPECT_NEAR(MusicVolume() / fullVolume, 0.1, 0.001);
    EXPECT_NEAR(game["Knob"].transform->Position().y, game["Low"].transform->Position().y, 0.001);
    game.Drag("Knob", "Fader");
    EXPECT_NEAR(notes.rate, 1.5, 0.05);
    game.Drag("Knob", {900, 600});
    EXPECT_NEAR(game["Knob"].transform->Position().y, game["High"].transform->Position().y, 0.001);
}

} // namespace
} // namespace Game::RurerEdar::ConnectPair
