/*
 * Plays the stage's colour game from the touch on the screen to the reward: a countdown, a row of
 * colours to watch, then the same row to be pressed on the floor buttons. The fixture is itself
 * the zone, so the tests touch, carry and run directly, and a listener notes the number of each
 * pressed button. Colours are read back from the screen's sprite, which lets a test copy a random
 * row. The last tests leave the game for the places, seat, snacks and entrance of the stage.
 */
#include "clubs/dance_draw/dance/StageZone.h"

#include "Hand.h"
#include "clubs/dance_draw/dance/battle/DanceBattle.h"
#include "clubs/dance_draw/dance/battle/FloorButton.h"
#include "clubs/dance_draw/dance/battle/Stage.h"
#include "framework/audio/AudioController.h"
#include "location/core/panel/Panel.h"
#include "location/life/wishes/PersonageWishController.h"
#include "metagame/tutorials/IdleHint.h"

#include <gmock/gmock.h>
#include <set>

namespace Location::RurerEdar {
namespace {

using Engine::SpriteRenderer;
using testing::ElementsAre;

struct Button {
    std::string path;
    int rgb; ///< on the screen
    const char* note;
};
// The order matters: an index here is also the number that a button reports when pressed, and what
// Step and Shown work with.
const std::vector<Button> buttons = {{"Battle/Red", 0xF23350, "SFX_piano_C_1_note_click"},
                                     {"Battle/Yellow", 0xFFD92E, "SFX_piano_D_note_click"},
                                     {"Battle/Green", 0x5CDC80, "SFX_piano_E_note_click"},
                                     {"Battle/Blue", 0x2E9CFF, "SFX_piano_G_note_click"},
                                     {"Battle/Violet", 0x8E3AE8, "SFX_piano_A_note_click"}};

struct Battle : testing::Test, StageZone {
    using StageZone::Run;

    Battle() {
        // Notes presses in their order, whether or not a game is running.
        FloorButtonController::onClick.Add(&At("Battle"), [this](int id) { pressed.push_back(id); });
    }

    void Step(int button) {
        Touch(At(buttons.at(button).path + "/Tap"));
        // A pressed button is deaf while lit. It is dark again after 0.25 s, so after 0.3 s even
        // the same one can be pressed once more.
        Run(0.3);
    }
    /// The button whose colour the screen has; -1 for none.
    static int Shown() {
        // Rounds each channel to 0..255 and packs them like the table: 242, 51 and 80 become
        // 0xF23350, which is button 0. The match is exact, so white or a shade between two colours
        // gives -1.
        const Color color = The<SpriteRenderer>("Battle/Screen/Color").color * 255;
        const long rgb = std::lround(color.r) << 16 | std::lround(color.g) << 8 | std::lround(color.b);
        const auto found = std::ranges::find(buttons, rgb, &Button::rgb);
        return found == buttons.end() ? -1 : int(found - buttons.begin());
    }
    /// Until the clock runs.
    std::vector<int> Watch() {
        std::vector<int> seen;
        EXPECT_TRUE(RunUntil([&] {
            // Runs at each check, so a colour is added only when it differs from the last one
            // noted. The same colour twice in a row would thus count once, and neighbours in the
            // result differ.
            if (Shown() >= 0 && (seen.empty() || seen.back() != Shown())) seen.push_back(Shown());
            return At("Battle/Screen/Face/Clock").IsShown();
        }));
        return seen;
    }
    std::vector<int> Begin() {
        Touch(screen);
        return Watch();
    }
    static bool Shows(const std::string& panel) {
        // True as soon as the panel begins to grow, which is earlier than the payment for a win.
        return At("Battle/Screen/" + panel).transform->Scale().x > 0;
    }
    static bool IsIdle() {
        return The<SpriteRenderer>("Battle/Screen/Start").IsEnabled() && Shown() < 0 && !Shows("Win") &&
               !Shows("Lose");
    }

    Object& screen = At("Battle/Screen");
    // Taken when the fixture is made; rewards are measured against it.
    const int before = Diamonds();
    std::vector<int> pressed;
};

TEST_F(Battle, EachButtonLightsAndSoundsAndIsDeafWhileLit) {
    for (const Button& button : buttons) {
        const auto& light = The<SpriteRenderer>(button.path + "/Light");
        const Engine::Spot spot = InView(At(button.path + "/Tap"));
        Tap(spot);
        // Falls while the button is lit and must leave no trace in the list of presses.
        Tap(spot);
        EXPECT_TRUE(light.IsEnabled() && IsHeard(button.note)) << button.path;
        Run(0.25);
        EXPECT_FALSE(light.IsEnabled());
    }
    // Red once more, to show that a button works again after it has gone dark; the list therefore
    // ends with a second 0.
    Step(0);
    EXPECT_THAT(pressed, ElementsAre(0, 1, 2, 3, 4, 0));
    // Pressing the buttons without a game must not start one.
    EXPECT_TRUE(IsIdle());
}

/// They lie as low on the screen as the cards did.
TEST_F(Battle, WhoWasTakenWhileTheCardsWereUpIsPutOntoEachButton) {
    auto& ana = Bring(0);
    for (const Button& button : buttons) {
        // Raised again for each button, so that she is grabbed while the cards are up each time.
        World::Find<Game::Characters_UI::Scripts::Panel>()->ShowPanel();
        Run(1);
        CarryTo(ana, At(button.path).transform->Position());
        ASSERT_TRUE(ana.IsShown()) << button.path;
    }
    EXPECT_THAT(pressed, ElementsAre(0, 1, 2, 3, 4));
}

TEST_F(Battle, AWishCloudIsSeeThroughBeforeTheScreenButTheWishOnlyWhileSomebodyPlays) {
    auto& ana = Bring(0);
    // Stops her from walking, as the cloud's look depends on where she stands.
    ana.KillAllMovements();
    ana.wishController->ShowWishCloud(WishType::WANT_DANCE);
    struct Seen {
        bool isPlayed;
        float x, cloud, wish;
    };
    // Before the screen the cloud is half clear and the wish solid; during a game both fade to
    // 0.15. Eight units to the side both stay solid in either state.
    for (const Seen& seen :
         {Seen{false, 0, 0.5f, 1}, {false, 8, 1, 1}, {true, 0, 0.15f, 0.15f}, {true, 8, 1, 1}}) {
        // Touches the screen only to start a game. In the last case the one from the case before
        // may still be running.
        if (seen.isPlayed && IsIdle()) Touch(screen);
        ana.transform->SetPosition({seen.x, -5, 0});
        Run(2.5);
        const Object& cloud = *ana.object->Find("Cloud");
        EXPECT_FLOAT_EQ(cloud.Get<SpriteRenderer>()->tint.a, seen.cloud) << seen.isPlayed << " at " << seen.x;
        const auto wishes = cloud.Find("Emoji")->GetAllBelow<SpriteRenderer>();
        // Without any picture the loop below would pass without checking anything.
        EXPECT_FALSE(wishes.empty());
        for (const auto& wish : wishes)
            EXPECT_FLOAT_EQ(wish->tint.a, seen.wish) << seen.isPlayed << " at " << seen.x;
    }
}

TEST_F(Battle, ADollPressesTheButtonOnWhichSheIsLetGo) {
    auto& ana = Bring(-9);
    const Vec2 blue = At("Battle/Blue").transform->Position();
    CarryTo(ana, blue + Vec2(0, 1.5f)); // her feet on it, after crossing three others
    Run(0.3);
    CarryTo(ana, At("Battle/Yellow").transform->Position()); // the finger on it
    Run(0.3);
    // A thing put onto a button doesn't press it; only the two drops of the doll are in the list.
    CarryTo(At("LeftBattery"), blue);
    CarryTo(ana, {0, -1.5f});
    Run(20); // she walks about
    EXPECT_THAT(pressed, ElementsAre(3, 1));
}

TEST_F(Battle, ADollWhoIsOnlyTappedPressesNothing) {
    auto& ana = Bring(0);
    CarryTo(ana, At("Battle/Blue").transform->Position());
    Run(0.5);
    // The press noted is the one from putting her there; a tap that doesn't move her adds none.
    Tap(*ana.object->Find("Hint"));
    EXPECT_THAT(pressed, ElementsAre(3));
}

TEST_F(Battle, CountsDownOnceAndWhistles) {
    Touch(screen);
    const double start = Played();
    // Looks at the countdown about 0.7, 1.6 and 2.5 s after the start, once within each digit.
    Run(0.7);
    for (const char* digit : {"digit_3", "digit_2", "digit_1"}) {
        EXPECT_THAT(The<Engine::Image>("Battle/Screen/Face/Countdown/Digit").sprite->Name(),
                    testing::EndsWith(digit));
        // Touching again during the countdown must not begin it anew, which would shift the digits
        // and the total time below.
        Touch(screen);
        Run(0.9);
    }
    EXPECT_TRUE(RunUntil([] { return IsHeard("sfx_whistle"); }, 0.5));
    // Pressed before the colours have been shown, these two must count neither as a copy nor as a
    // mistake.
    Step(0); // too early to count
    Step(1);
    EXPECT_EQ(Watch().size(), 3u);
    // From the first touch to the running clock: countdown, whistle and three colours.
    EXPECT_NEAR(Played() - start, 9.5, 0.2);
    EXPECT_FALSE(Shows("Lose"));
}

TEST_F(Battle, ARightCopyPaysOnceEachTime) {
    // What the earlier rounds have already paid: nothing before the first, 5 before the second.
    for (const int paid : {0, 5}) {
        const auto colors = Begin();
        for (const int color : colors) Step(color);
        EXPECT_TRUE(Shows("Win"));
        // One press too many after the win. It must not spoil the win, and the reward has not
        // arrived yet.
        Step(colors.back());
        EXPECT_EQ(Diamonds(), before + paid);
        Run(15);
        EXPECT_EQ(Diamonds(), before + paid + 5);
        EXPECT_TRUE(IsIdle());
    }
}

TEST_F(Battle, WhoLeavesBeforeTheWinnersPanelHasGrownIsPaidOnceAllTheSame) {
    // Leaving for good comes second, because loading the map removes the stage that both rounds
    // need.
    for (const bool isForGood : {false, true}) { // or only to another program
        const int had = Diamonds();
        for (const int color : Begin()) Step(color);
        ASSERT_TRUE(Shows("Win"));
        EXPECT_EQ(Diamonds(), had);
        if (isForGood) {
            Engine::Scene::Load("Map", Engine::Scene::Mode::Replace);
            Run(0.5);
            EXPECT_FALSE(World::FindObject("/Zones/Stage"));
        } else
            World::Pause(true);
        // Holds right after the interruption, without waiting for the panel; the check 3 s later
        // shows that returning doesn't pay again.
        EXPECT_EQ(Diamonds(), had + 5);
        if (!isForGood) World::Pause(false);
        Run(3);
        EXPECT_EQ(Diamonds(), had + 5);
    }
}

TEST_F(Battle, AClumsyChildWhoRemembersWinsAmongDolls) {
    // Dolls stand around the middle, where a finger that misses may catch them instead of a
    // button.
    for (const float x : {-4.f, 0.f, 4.f}) Bring(x);
    LookAt({0, 0});
    int won = 0;
    for (int seed = 1; seed <= 20; ++seed) {
        // The seed makes each of the twenty games a different but repeatable way of missing.
        auto hand = Engine::Hand::Clumsy(*this, seed);
        Touch(screen);
        for (const int color : Watch()) hand.Tap(At(buttons.at(color).path));
        Run(0.5);
        won += Shows("Win");
        // The next touch on the screen has to start a new game, so the panel of this one must be
        // gone.
        ASSERT_TRUE(RunUntil(IsIdle));
    }
    EXPECT_GE(won, 18);
}

TEST_F(Battle, TheLastColourStaysShownWhileSheRepeatsThem) {
    const auto colors = Begin();
    Run(1);
    Engine::Camera& camera = *Engine::Camera::Main();
    const Vec2 glass = Vec2(screen.transform->Position()) + Vec2{-1, -0.7f}; // clear of star, hand and shine
    const Vec2 at = camera.WorldToScreen(glass);
    // Reads a pixel of the rendered picture rather than the sprite's colour, so anything drawn
    // over the glass would show.
    const Color seen = camera.TakePicture(1280, 720)->Get(int(at.x), int(at.y));
    const long rgb = buttons.at(colors.back()).rgb;
    // Unpacks the table's number channel by channel; the tolerance of 0.1 is about 25 of 255
    // steps.
    EXPECT_NEAR(seen.r, float(rgb >> 16) / 255, 0.1);
    EXPECT_NEAR(seen.g, float(rgb >> 8 & 255) / 255, 0.1);
    EXPECT_NEAR(seen.b, float(rgb & 255) / 255, 0.1);
}

/// Also when she sees no doll, and would else be led to one.
TEST_F(Battle, WhoHesitatesIsShownTheRightButtonsAndNothingElse) {
    // The target of the first hint that points at something, or an empty reference while none
    // does.
    const auto shown = [] {
        for (const auto& hint : World::FindAll<Game::Tutorial::IdleHint>())
            if (hint->Shown().point) return hint->Shown().point;
        return Ref<Transform>();
    };
    // Far outside the view, so that a hint leading to a doll would have a reason to appear.
    Bring(-50);
    LookAt({0, 0});
    for (const int color : Begin()) {
        ASSERT_TRUE(RunUntil([&] { return bool(shown()); }, 5));
        // Compared by name after each press, so the hints have to follow the row in its order.
        EXPECT_EQ(shown()->object->name, At(buttons.at(color).path).name);
        EXPECT_TRUE(RunUntil([] { return KOZ::AudioController::IsSoundPlaying("stage_colours"); }, 0.5));
        Tap(*shown()->object);
        Run(0.1);
    }
    EXPECT_TRUE(Shows("Win"));
}

TEST_F(Battle, WhoLooksElsewhereIsNotAskedForButtonsThatSheCantSee) {
    const auto isAsked = [] { return KOZ::AudioController::IsSoundPlaying("stage_colours"); };
    Begin();
    LookAt({40, 0});
    // Out of sight of the stage she isn't asked for 7 s, but within a second of looking back she
    // is.
    EXPECT_FALSE(RunUntil(isAsked, 7));
    LookAt({0, 0});
    EXPECT_TRUE(RunUntil(isAsked, 1));
}

TEST_F(Battle, AWrongOrderOrTooFewPressesLose) {
    for (const bool isWrong : {true, false}) {
        // The second colour of the row differs from the first, since Watch joins equal neighbours,
        // so pressing it first is surely wrong. The first colour alone is right but too little,
        // and the loss comes only when the time is up.
        Step(Begin().at(isWrong ? 1 : 0));
        EXPECT_EQ(Shows("Lose"), isWrong);
        EXPECT_TRUE(RunUntil([] { return Shows("Lose"); }, 12));
        Run(2.1);
        EXPECT_TRUE(IsIdle());
    }
    EXPECT_EQ(Diamonds(), before);
}

TEST_F(Battle, BrokenOffAtAnyMomentItStaysIdle) {
    // Spread over the whole game: with 9.5 s until the clock runs, the first three fall before it
    // and the others after.
    for (const double moment : {0.2, 2.0, 5.0, 11.0, 22.0}) {
        Touch(screen);
        Run(moment);
        screen.Get<DanceBattleGameActivity>()->BreakAction(nullptr);
        // Checked throughout 14 s, longer than countdown and colours together, so a leftover step
        // of the broken game would be noticed.
        EXPECT_FALSE(RunUntil([] { return !IsIdle(); }, 14)) << moment;
        EXPECT_EQ(The<Engine::Group>("Battle/Screen/Face/Countdown").opacity, 0);
    }
}

TEST(BattleColors, AreAtMostThePaletteAndNeverNone) {
    // Asking for 9 colours gives the 5 there are; asking for 0 gives none and no game.
    for (const auto& [asked, expected] : {std::pair{9, 5}, {0, 0}}) {
        Engine::Play game(Engine::Text(
            R"({ "namespace": "Location.RurerEdar", "Battle": { "template": "Location/Dance/Stage/Battle",
            "children": { "Screen": { "DanceBattleGameController": { "randomColorsCount": )",
            asked, "} } } } }"));
        game.Get<DanceBattleGameController>("Screen").StartCountDown();
        game.Run(2.5);
        // The green channel is enough to tell the colours apart, as the five have different values
        // there and none has the full 1 of white.
        std::set<float> greens;
        for (int step = 0; step < 7; ++step) {
            game.Run(2);
            greens.insert(game.Get<SpriteRenderer>("Color").color.g);
        }
        greens.erase(1); // white
        EXPECT_EQ(std::ssize(greens), expected);
        EXPECT_EQ(game.Get<SpriteRenderer>("Start").IsEnabled(), expected == 0);
    }
}

TEST(StagePlace, SheDancesAndAWishPaysOnce) {
    for (const char* path : {"LeftPlace", "RightPlace"}) {
        // A club of its own for each place, so the diamonds and the wish start afresh.
        StageZone club;
        auto& place = club.The<StageTaker>(path);
        auto& ana = club.Bring(0.f);
        const int before = club.Diamonds();
        ASSERT_TRUE(club.Carry(ana, place));
        club.Run(2);
        // Taken off in the middle of her dance, she must leave the place free for the next time.
        club.CarryTo(ana, {0, -2});
        EXPECT_FALSE(place.isOccuped);

        ana.wishController->SetWishedTaker(place);
        int afterWish = 0;
        // The same dance twice: the first fulfils the wish and may take longer to end, the second
        // must add no diamonds.
        for (const bool isWished : {true, false}) {
            ASSERT_TRUE(club.Carry(ana, place));
            club.Run(4);
            EXPECT_NEAR(ana.transform->Position().y, place.transform->Position().y, 0.01);
            EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, isWished ? 9 : 3));
            club.Run(2);
            if (isWished) afterWish = club.Diamonds();
        }
        EXPECT_GT(afterWish, before);
        EXPECT_EQ(club.Diamonds(), afterWish);
    }
}

TEST(StageZone, ItsSeatSnacksAndEntranceTakeADoll) {
    StageZone club;
    auto& ana = club.Bring(12);
    for (const char* snack : {"Table/Soda", "Table/Cupcake"}) {
        EXPECT_TRUE(club.Carry(club.At(snack), ana)) << snack;
        // She has to finish one snack before she is offered the next.
        EXPECT_TRUE(club.RunUntil([&] { return !ana.isStartActivity; }));
    }
    for (const char* place : {"Seat", "Entrance"}) EXPECT_TRUE(club.Carry(ana, club.At(place))) << place;
}

} // namespace
} // namespace Location::RurerEdar
