/*
 * These tests build a small scene from JSON text with Play and try what surrounds a mini-game: the
 * way back, the camera's fit to the screen, the choice of an opponent and spoken praise. A test
 * steps its scene with Frame, Run or RunUntil and then looks at scenes, objects, camera or playing
 * sounds. The player's character and the screen size are static state outside the scene, so a test
 * sets them itself instead of relying on what an earlier one left.
 */
#include "Play.h"
#include "StartedSounds.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Screen.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/frame/VoiceReaction.h"

using namespace Engine;
using namespace Game::MiniGames;
using Game::Scripts::CharactersModule::Character;
using Game::Scripts::CharactersModule::CharacterTransferInfo;
using KOZ::AudioController;

// The key is down for one frame and up for the next, so two calls in a row are two separate
// presses.
static void PressBackKey(Play& game) {
    Keys::Press(Keys::back);
    game.Frame();
    Keys::Release(Keys::back);
    game.Frame();
}

TEST(GameFrame, ButtonAndKeyLeadBack) {
    // The second column becomes the value of GameExit. With an empty one the club decides, and
    // NONE leads to the Map; a scene named there wins over the club, as in the third case.
    const struct {
        const char *club, *says, *leadsTo;
    } cases[] = {{"DRAW_CLUB", "{}", "DrawClubLocation"},
                 {"NONE", "{}", "Map"},
                 {"DRAW_CLUB", R"({ "scene": "MainMenu" })", "MainMenu"}};
    for (const auto& [club, says, leadsTo] : cases)
        for (const bool byKey : {false, true}) {
            Play game(Text(R"({ "Frame": { "template": "MiniGame/Frame", "GameExit": )", says, "} }"));
            CharacterTransferInfo::Preset("Tessa", club, "NONE");
            game.Run(0.1);
            // The second press comes when the first may already be leading away, and the way must
            // still end in the same scene.
            for (int tap = 0; tap < 2; ++tap) byKey ? PressBackKey(game) : game.Tap("Back");
            EXPECT_TRUE(game.RunUntilScene(leadsTo, 5)) << leadsTo << (byKey ? " by key" : "");
        }
}

TEST(GameFrame, AGameTakesButtonAndKeyOver) {
    for (const bool byKey : {false, true}) {
        Play game(R"({ "Question": { "active": false },
            "Frame": { "template": "MiniGame/Frame", "GameExit": { "onBack": { "call": "/Question.SetActive", "with": true } } } })");
        game.Run(0.1);
        byKey ? PressBackKey(game) : game.Tap("Back");
        // The object is looked up first because it would be gone after a change of scene, and &&
        // then keeps the second lookup from running.
        EXPECT_TRUE(World::FindObject("Question") && game["Question"].IsActive());
        EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    }
}

TEST(GameFrame, EveryScreenShowsTheWholeStageAndNoMoreThanTheBackdrop) {
    // The size is static, so it is put back at the end for the tests that follow.
    const std::pair before(Screen::width, Screen::height);
    for (const auto& size :
         {std::pair(1280, 720), {1024, 768}, {2340, 1080}, {1280, 800}, {1088, 906}, {1280, 540}}) {
        std::tie(Screen::width, Screen::height) = size;
        Play game(R"({ "Frame": { "template": "MiniGame/Frame" } })");
        const Vec2 seen = Camera::Main()->Size();
        EXPECT_NEAR(seen.x / seen.y, float(size.first) / float(size.second), 0.01);
        // The lower limits are the stage, the upper ones the backdrop. At 1280x540 a height of 13
        // gives a width of about 30.8, just below 31; at 1088x906 a width of 23.1 gives a height
        // of about 19.2, just below 19.4.
        EXPECT_TRUE(seen.x >= 23.1f && seen.x <= 31) << seen.x;
        EXPECT_TRUE(seen.y >= 13 && seen.y <= 19.4f) << seen.y;
    }
    std::tie(Screen::width, Screen::height) = before;
}

TEST(Contestant, NobodyPlaysAgainstHerselfWhereThereIsAChoice) {
    Play game;
    CharacterTransferInfo::Preset("Mira", "", "");
    EXPECT_EQ(Contestant::OpponentFrom({Character::Timo, Character::Mira}), Character::Timo);
    // In this list and the one above, the expected opponent is the last entry who isn't Mira. She
    // meets herself only when she is the sole entry.
    EXPECT_EQ(Contestant::OpponentFrom({Character::Mira, Character::Timo, Character::Yuna}), Character::Yuna);
    EXPECT_EQ(Contestant::OpponentFrom({Character::Mira}), Character::Mira);
    EXPECT_THROW(Contestant::OpponentFrom({}), std::invalid_argument);
}

TEST(VoiceReaction, SpeaksOnceInFiveSecondsAndInterruptsNobody) {
    Play game(R"({ "Voice": { "VoiceReaction": {} } })");
    const auto speaks = [&] {
        game.Get<VoiceReaction>("Voice").Say({"well_done"});
        return AudioController::IsSoundPlaying("well_done");
    };
    EXPECT_TRUE(speaks());
    game.Run(4.5);
    EXPECT_FALSE(speaks());
    // This makes 5.5 s since the first line, so the pause is over and only the greeting can keep
    // the reaction quiet.
    game.Run(1);
    AudioController::PlayVoice("hello");
    EXPECT_FALSE(speaks());
    game.Run(5.1);
    EXPECT_TRUE(speaks());
}

TEST(VoiceReaction, SaysNothingTwiceRunning) {
    Play game(R"({ "Voice": { "VoiceReaction": {} } })");
    const std::vector<std::string> praise{"variduv_16", "variduv_17", "variduv_20"};
    std::string last;
    for (int time = 0; time < 30; ++time) {
        // In odd rounds the greeting holds the voice, so last keeps the line of the round before.
        // Round 2 is thus compared with round 0, the last praise that was really heard.
        if (time % 2) AudioController::PlayVoice("hello"); // so this one isn't heard
        game.Get<VoiceReaction>("Voice").Say(praise);
        for (const std::string& line : praise)
            if (AudioController::IsSoundPlaying(line)) EXPECT_NE(std::exchange(last, line), line) << time;
        // Longer than the pause of five seconds, so that pause never silences the next round.
        game.Run(5.1);
    }
}
