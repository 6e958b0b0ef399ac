#include "Heard.h"
#include "StartedSounds.h"
#include "engine/device/Screen.h"
#include "engine/draw/Particles.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "minigames/dance_music/instruments/piano/PianoScene.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {
namespace {

using namespace MusicTaskModule;

struct Piano : Engine::Play {
    MusicTask& task = Get<MusicTask>("/Keys");
    int completions = 0;

    Piano() : Play(Engine::Opening{.scene = "Piano"}) {
        task.OnCompleted.Add(&task, [this] { ++completions; });
    }
    /// Below the black keys.
    Engine::Spot Key(const std::string& name) const { return Beside((*this)["/Keys/" + name], {0, -1.5f}); }
    static std::string Lit() {
        std::string names;
        for (const auto& key : World::FindAll<PianoPlayableInput>())
            if (key->IsHighlighted()) names += key->object->name;
        return names;
    }
    static bool AreAllFree() {
        const auto keys = World::FindAll<PianoPlayableInput>();
        return Lit().empty() &&
               std::ranges::all_of(keys, [](const auto& key) { return key->IsInteractable(); });
    }
    bool WaitForLight() {
        return RunUntil([] { return !Lit().empty(); }, 3);
    }
    std::string ButtonShows() const { return Get<Engine::Image>("Play").sprite->Name(); }
    /// Taps what shines until the melody is over, and tells which keys that were.
    Names Follow() {
        Names keys;
        while (task.IsActiveTask() && WaitForLight()) {
            keys.push_back(Lit());
            Tap(Key(Lit()));
            RunUntil([] { return Lit().empty(); }, 1);
        }
        return keys;
    }
    /// What the hand shows to a child who does nothing.
    Object& Shown() {
        Ref<Transform> point;
        const auto isShown = [&](const auto& hint) { return bool(point = hint->Shown().point); };
        const auto hints = World::FindAll<Tutorial::IdleHint>();
        EXPECT_TRUE(RunUntil([&] { return std::ranges::any_of(hints, isShown); }));
        return *point->object;
    }
};

TEST(Piano, GreetsWithTwoLines) {
    Piano game;
    EXPECT_TRUE(IsHeard("variduv_53", KOZ::StreamGroup::VOICE));
    EXPECT_TRUE(game.RunUntil([] { return Heard(KOZ::StreamGroup::VOICE) == Names{"variduv_54"}; }, 5));
}

TEST(Piano, AllKeysAreSeenInAnyWindow) {
    for (const auto& [width, height] : {std::pair(901, 900), {900, 900}, {800, 900}}) {
        SCOPED_TRACE(width);
        Engine::Screen::Resize(width, height);
        const Piano game;
        const auto keys = World::FindAll<PianoPlayableInput>();
        EXPECT_EQ(keys.size(), 25u);
        for (const auto& key : keys)
            EXPECT_TRUE(Engine::Camera::Main()->View().Contains(key->transform->Position()));
    }
    Engine::Screen::Resize(1280, 720);
}

TEST(Piano, AKeySoundsOnceInTheFrameOfTheTouchAndIsDampedWhenLetGo) {
    Piano game;
    for (const auto& [spot, key, clip] :
         {std::tuple{game.Key("C4"), "/Keys/C4/Key", "piano_c4"},
          {game.Key("C4"), "/Keys/C4/Key", "piano_c4"},
          {Beside(game["/Keys/Fs5"], {0.3f, 0}), "/Keys/Fs5/Key", "piano_fs5"}}) {
        game.Press(spot);
        EXPECT_EQ(Heard(), Names{clip});
        game.Run(0.2);
        EXPECT_LT(game[key].transform->LocalPosition().y, -0.1);
        game.Release();
        game.Run(0.2);
        EXPECT_EQ(Heard(), Names{clip});
        game.Run(0.6);
        EXPECT_EQ(Heard(), Names{});
        EXPECT_EQ(game[key].transform->LocalPosition().y, 0);
    }
}

TEST(Piano, ChordsSoundAndEachKeyIsDownAsLongAsAFingerIsOnIt) {
    Piano game;
    const auto isDown = [&](const char* key) {
        return game[Text("/Keys/", key, "/Key")].transform->LocalPosition().y < -0.1;
    };
    game.Press(game.Key("C4"), 1);
    game.Press(game.Key("E4"), 2);
    game.Press(game.Key("G4"), 3);
    EXPECT_EQ(Heard(), (Names{"piano_c4", "piano_e4", "piano_g4"}));
    game.Press(game.Key("G4"), 4);
    game.Release(3);
    game.Release(1);
    game.Run(0.8);
    EXPECT_EQ(Heard(), (Names{"piano_e4", "piano_g4"}));
    EXPECT_TRUE(!isDown("C4") && isDown("E4") && isDown("G4"));
    game.Release(4);
    game.Run(0.8);
    EXPECT_EQ(Heard(), Names{"piano_e4"});
    EXPECT_FALSE(isDown("G4"));
}

TEST(Piano, NoKeyStaysSilentInAQuickSlideUpAndDown) {
    Piano game;
    const Names keys{"C4", "D4", "E4", "F4", "G4", "A4", "B4", "C5", "D5", "E5", "F5", "G5", "A5",
                     "B5", "C6", "B5", "A5", "G5", "F5", "E5", "D5", "C5", "B4", "A4", "G4", "F4"};
    game.Press(game.Key("D4"));
    for (const std::string& key : keys) {
        const auto& sound = game.Get<::Game::Scripts::Components::PlaySoundComponent>("/Keys/" + key);
        game.Move(game.Key(key));
        EXPECT_TRUE(sound.PlayingSound.IsPlaying()) << key;
        game.Frame();
    }
}

TEST(Piano, NoKeyIsLeftOutByAHandThatFliesOverThem) {
    struct Case {
        float height; // on the keys; in the middle there are the black ones, too
        int frames, keys;
    };
    for (const auto& [height, frames, keys] : {Case{-1.5f, 6, 15}, {0, 20, 25}, {0, 35, 25}}) {
        Piano game;
        const Engine::StartedSounds sounds;
        const Vec2 from = Beside(game["/Keys/C4"], {0, height}).screen;
        const Vec2 way = Beside(game["/Keys/C6"], {0, height}).screen - from;
        game.Press(from);
        for (int part = 1; part <= frames; ++part) game.Move(from + way * (float(part) / float(frames)));
        EXPECT_EQ(sounds.Count("FX piano"), keys);
    }
}

TEST(Piano, NoKeyStaysSilentWhenBothHandsSlideOverThem) {
    Piano game;
    const Names keys{"C4", "D4", "E4", "F4", "G4", "A4", "B4", "C5",
                     "D5", "E5", "F5", "G5", "A5", "B5", "C6"};
    game.Press(game.Key("C4"), 1);
    game.Press(game.Key("C5"), 2);
    for (const size_t place : {1, 2, 3, 4, 5, 6, 7, 6, 5, 4, 3, 2, 1, 0}) {
        const std::string left = keys[place], right = keys[place + 7];
        const auto sound = [&](const std::string& key) -> KOZ::PlayingSound& {
            return game.Get<::Game::Scripts::Components::PlaySoundComponent>("/Keys/" + key).PlayingSound;
        };
        sound(left) = sound(right) = {};
        Engine::Fingers::Move(1, game.Key(left).screen);
        game.Move(game.Key(right), 2);
        EXPECT_TRUE(sound(left) && sound(left).IsPlaying()) << left;
        EXPECT_TRUE(sound(right) && sound(right).IsPlaying()) << right;
        game.Run(0.05);
    }
}

TEST(Piano, EveryMelodyCanBeChosenAndFollowedToItsEnd) {
    Piano game;
    auto& list = game.Get<Engine::ScrollView>("List");
    int played = 0;
    for (const auto& card : game["Cards"].GetAllBelow<MelodySelect::NoteSheetSelectButton>()) {
        list.Reveal(*card->Get<Engine::Rectangle>());
        game.Touch(card);
        game.Touch("Play");
        EXPECT_EQ(game.ButtonShows(), "button_stop");
        Names expected;
        for (const auto& note : card->Melody()->notes)
            expected.push_back(Text(Engine::EnumName(note.tone.note), note.tone.octave));
        EXPECT_EQ(game.Follow(), expected) << card->object->name;
        EXPECT_EQ(game.completions, ++played);
        game.Run(0.5);
        const auto& prize = game.Get<Engine::SpriteRenderer>("/Joy/Prize/Picture");
        EXPECT_TRUE(prize.object->IsShown());
        EXPECT_EQ(prize.sprite, game.Get<Engine::Image>(card->object->Path() + "/Icon").sprite);
        EXPECT_TRUE(IsHeard("variduv_24", KOZ::StreamGroup::VOICE));
        EXPECT_EQ(game.ButtonShows(), "button_play");
        EXPECT_TRUE(game.AreAllFree());
    }
    EXPECT_GE(played, 9);
}

TEST(Piano, AChosenCardLetsItsBeginningBeHeard) {
    Piano game;
    std::vector<std::string> notes;
    for (const auto& key : World::FindAll<PianoPlayableInput>())
        key->OnInput.Add(key.Get(), [&](PlayableInput& played) { notes.push_back(played.object->name); });
    for (int tap = 0; tap < 2; ++tap) {
        game.Touch("Lamb");
        game.Run(3);
        EXPECT_EQ(std::exchange(notes, {}), (Names{"E5", "D5", "C5", "D5"}));
        EXPECT_TRUE(game.AreAllFree());
    }
    game.Touch("Lamb");
    game.Touch("Play"); // in the middle of it
    notes.clear();
    game.Touch("Star");
    game.Run(2);
    EXPECT_EQ(notes, Names{}) << "nothing plays into a melody";
    EXPECT_EQ(game.Lit(), "E5");
}

TEST(Piano, WhoChoosesAnotherMelodyInTheMiddleIsShownTheButtonThatEndsThisOne) {
    Piano game;
    game.Touch("Play");
    game.WaitForLight();
    const float size = game["Play"].transform->Scale().x;
    game.Touch("Lamb");
    EXPECT_TRUE(game.RunUntil([&] { return game["Play"].transform->Scale().x > size * 1.05f; }, 0.5));
    EXPECT_EQ(game.ButtonShows(), "button_stop");
}

TEST(Piano, TheListRestsWhereNoCardIsCut) {
    Piano game;
    const auto& view = game.Get<Engine::Rectangle>("List");
    for (const float way : {70.f, 170.f, 330.f}) {
        const Vec2 middle = Engine::Spot("List").screen;
        game.Drag(middle + Vec2(way / 2, 0), middle - Vec2(way / 2, 0));
        game.Run(2);
        for (const auto& card : game["Cards"].GetAllBelow<MelodySelect::NoteSheetSelectButton>()) {
            const auto corners = card->Get<Engine::Rectangle>()->WorldCorners();
            EXPECT_EQ(view.Contains(Engine::Camera::Main()->WorldToScreen(corners[0])),
                      view.Contains(Engine::Camera::Main()->WorldToScreen(corners[2])))
                << card->object->name;
        }
    }
}

TEST(Piano, AMelodyBeginsAlsoWhenTheFingerBounces) {
    Piano game;
    game.Tap("Play");
    game.Run(0.15);
    game.Tap("Play");
    EXPECT_TRUE(game.WaitForLight());
    EXPECT_EQ(game.ButtonShows(), "button_stop");
}

TEST(Piano, TheTaskWaitsForTheLitKeyAndCountsItOnce) {
    Piano game; // its first melody begins C C G
    game.Touch("Play");
    ASSERT_TRUE(game.WaitForLight());
    game.Run(3);
    for (const auto& dark : {game.Key("E4"), Engine::Spot("/Keys/Gs4")}) {
        game.Tap(dark);
        EXPECT_EQ(Heard(), Names{"tick"});
        EXPECT_EQ(game.Get<Engine::Animator>("/Keys/C4").Current(), "Call") << "the lit one hops";
        game.Run(0.5);
    }

    game.Tap(game.Key("C4"));
    game.Tap(game.Key("C4"));
    game.Run(5); // the lifted finger does not press the second C
    EXPECT_EQ(game.Lit(), "C4");

    game.Drag(game.Key("E4"), game.Key("C4"));
    game.Run(1);
    EXPECT_EQ(game.Lit(), "G4");
}

TEST(Piano, WhoLandsALittleBesideTheLitKeyPlaysItAndNoOther) {
    Piano game;
    Names lit, played;
    for (const auto& key : World::FindAll<PianoPlayableInput>())
        key->OnInput.Add(key.Get(), [&](PlayableInput& input) { played.push_back(input.object->name); });
    game.Touch("Play");
    for (float side = -0.9f; game.task.IsActiveTask(); side = -side) {
        ASSERT_TRUE(game.WaitForLight());
        lit.push_back(game.Lit());
        game.Press(Beside(game["/Keys/" + lit.back()], {side, -1.5f}));
        game.Run(0.4); // also at the melody's end, when all keys come back
        game.Release();
        ASSERT_EQ(played, lit);
    }
    EXPECT_TRUE(game.RunUntil(&Piano::AreAllFree, 0.1));
}

TEST(Piano, AlsoInATaskAKeySoundsWhileItIsHeldAndCountsOnce) {
    Piano game; // its first melody begins C C G
    game.Touch("Play");
    for (const char* next : {"C4", "G4"}) {
        ASSERT_TRUE(game.WaitForLight());
        game.Press(Beside(game["/Keys/C4"], {0.9f, -1.5f})); // where it takes touches only while it is lit
        game.Run(2);
        EXPECT_EQ(Heard(), Names{"piano_c4"});
        EXPECT_EQ(game.Lit(), next);
        game.Release();
        game.Run(1);
        EXPECT_EQ(Heard(), Names{});
        EXPECT_EQ(game.Lit(), next);
    }
    EXPECT_LT(game.Get<Engine::SpriteRenderer>("/Keys/C4/Key").tint.r, 0.8);
    game.Tap(game.Key("C4"));
    EXPECT_EQ(Heard(), Names{"tick"}) << "it isn't its turn";
}

/// Always near the right edge, where neighbours take touches of each other while they are lit.
TEST(Piano, WhoStillHoldsAKeyPlaysTheNextOneWithAnotherFingerAndNotBefore) {
    Piano game;
    game.Touch("Lamb");
    game.Touch("Play");
    int finger = 1;
    for (const std::string key : {"E5", "D5", "C5", "D5"}) {
        ASSERT_TRUE(game.RunUntil([&] { return Piano::Lit() == key; }, 3));
        game.Run(0.5);
        ASSERT_EQ(Piano::Lit(), key) << "it has played by itself";
        game.Press(Beside(game["/Keys/" + key], {0.55f, -1.5f}), finger);
        EXPECT_FALSE(game.task.Wanted()) << key;
        finger = 3 - finger;
        game.Release(finger);
    }
}

TEST(Piano, WhoWobblesAtAKeysEdgePlaysItOnceAndNoOther) {
    for (const bool isTask : {false, true}) {
        SCOPED_TRACE(isTask ? "in a task" : "in free play");
        Piano game; // its first melody begins with a C
        if (isTask) {
            game.Touch("Play");
            ASSERT_TRUE(game.WaitForLight());
        }
        const Engine::StartedSounds sounds;
        const Vec2 edge = Beside(game["/Keys/C4"], {0.65f, -1.5f}).screen;
        game.Press(edge);
        float way = 2 * Engine::Screen::pixelsPerMillimetre;
        for (const double end = game.Played() + 1; game.Played() < end; way = -way)
            game.Move(edge + Vec2(way, 0));
        EXPECT_EQ(sounds.Count("FX piano"), 1);
        EXPECT_EQ(Heard(), Names{"piano_c4"});
    }
}

TEST(Piano, WhoSlidesSlowlyOntoTheLitKeyOrBesideItPlaysItOnce) {
    for (const auto& [from, to] :
         {std::pair{Vec2(1.3f, -1.5f), Vec2(0, -1.5f)}, {Vec2(0.85f, -1.5f), Vec2(0.85f, -2.5f)}}) {
        Piano game; // its first melody begins C C G
        game.Touch("Play");
        ASSERT_TRUE(game.WaitForLight());
        const Engine::StartedSounds sounds;
        game.Press(Beside(game["/Keys/C4"], from));
        for (float part = 0; part < 1; part += 0.04f)
            game.Move(Beside(game["/Keys/C4"], Engine::Mix(from, to, part)));
        EXPECT_EQ(sounds.Count("FX piano"), 1);
        EXPECT_EQ(Heard(), Names{"piano_c4"});
    }
}

TEST(Piano, InATaskOnlyTheKeyThatPlaysIsBright) {
    Piano game; // its first melody begins C C G
    const auto brightness = [&](const std::string& part) {
        return game.Get<Engine::SpriteRenderer>("/Keys/" + part).tint.r;
    };
    game.Touch("Play");
    ASSERT_TRUE(game.WaitForLight());
    game.Run(0.3);
    EXPECT_EQ(brightness("C4/Key"), 1);
    for (const char* silent : {"D4/Key", "D4/Key/Dot", "Gs4/Key", "C6/Key"})
        EXPECT_LT(brightness(silent), 0.8);
    game.Touch("Play");
    game.Run(0.3);
    for (const char* free : {"D4/Key", "D4/Key/Dot", "Gs4/Key", "C6/Key"}) EXPECT_EQ(brightness(free), 1);
}

TEST(Piano, AChildWhoWaitsIsShownTheButtonAndThenTheKey) {
    Piano game;
    const auto shown = [&](const char* hint) {
        const auto& point = game.Get<Tutorial::IdleHint>(hint).Shown().point;
        return point ? point->object->name : std::string();
    };
    game.Run(8);
    EXPECT_EQ(shown("PlayHint"), "Play");
    game.Touch("Play");
    game.Run(8);
    EXPECT_EQ(shown("PlayHint"), "");
    EXPECT_EQ(shown("KeyHint"), "C4");
    game.Tap(game.Key("C4"));
    game.Frame();
    EXPECT_EQ(shown("KeyHint"), "");
}

TEST(Piano, AfterAMelodyTheHandLeadsToTheNextOne) {
    for (size_t place = 0; place < 9; ++place) {
        Piano game;
        const auto cards = game["Cards"].GetAllBelow<MelodySelect::NoteSheetSelectButton>();
        game.Get<Engine::ScrollView>("List").Reveal(*cards[place]->Get<Engine::Rectangle>());
        game.Touch(cards[place]);
        game.Touch("Play");
        game.Follow();
        EXPECT_EQ(&game.Shown(), cards[(place + 1) % cards.size()]->object);
    }
}

TEST(Piano, WhoFollowsTheHandPlaysTwoMelodiesAndIsLedOut) {
    Piano game;
    const auto follow = [&](const char* to) {
        EXPECT_EQ(&game.Shown(), &game[to]) << to;
        game.Tap(to);
    };
    follow("Play");
    game.Follow();
    follow("Lamb");
    follow("Play");
    game.Follow();
    const char* arrow = "/Frame/Exit/Safe/Back/Hint";
    EXPECT_EQ(&game.Shown(), &game[arrow]);
    game.Touch("Bell"); // she wants one more
    follow("Play");
    game.Follow();
    follow(arrow);
    EXPECT_TRUE(game.RunUntilScene("RurerEdarLocation"));
}

TEST(Piano, TheTaskIsPlayedWithAThumbOnItsFirstKeyAndWithBothHands) {
    Piano game; // its first melody begins C C G
    game.Press(game.Key("C4"), 3);
    game.Run(1);
    game.Touch("Play");
    ASSERT_TRUE(game.WaitForLight());
    game.Run(1);
    EXPECT_EQ(game.Lit(), "C4") << "the thumb has played it";
    for (const char* next : {"C4", "G4"}) {
        game.Press(game.Key("E4"), 2);
        EXPECT_FALSE(IsHeard("piano_e4"));
        game.Tap(game.Key("C4"));
        game.Release(2);
        game.Run(0.6);
        ASSERT_TRUE(game.WaitForLight());
        EXPECT_EQ(game.Lit(), next);
    }
}

TEST(Piano, ACancelledTaskStaysOver) {
    for (const bool hasPressed : {false, true}) {
        Piano game;
        game.Touch("Play");
        ASSERT_TRUE(game.WaitForLight());
        if (hasPressed) game.Tap(game.Key("C4"));
        game.Run(0.2); // or it would be taken for a finger that bounces
        game.Tap("Play");
        game.Tap(game.Key("C4"));
        game.Run(2);
        EXPECT_TRUE(game.AreAllFree());
        EXPECT_EQ(game.ButtonShows(), "button_play");
        EXPECT_EQ(game.completions, 0);
    }
}

TEST(Piano, APlaybackPressesTheKeysInTimeAndFreesThem) {
    Piano game;
    auto& playback = game.Get<Playback>("/Keys");
    std::vector<double> presses;
    int ends = 0;
    game.Get<PianoPlayableInput>("/Keys/C4").OnInput.Add(&playback, [&](PlayableInput&) {
        presses.push_back(game.Played());
    });
    playback.OnPlaybackStopOrComplete.Add(&playback, [&] { ++ends; });
    const auto sheet = Resources::Load<NoteSheet>("Instruments/Star");

    playback.StartPlayback(sheet);
    EXPECT_EQ(Heard(), Names{"piano_c4"});
    EXPECT_FALSE(game.AreAllFree());
    ASSERT_TRUE(game.RunUntil([&] { return !playback.IsPlaying(); }));
    ASSERT_EQ(presses.size(), 6u);
    EXPECT_NEAR(presses[1] - presses[0], sheet->speed / 4, 1.5 / game.framesPerSecond);

    playback.StartPlayback(sheet);
    playback.StartPlayback(sheet);
    playback.StopPlayback();
    game.Run(1);
    EXPECT_EQ(ends, 2);
    EXPECT_EQ(Heard(), Names{});
    EXPECT_TRUE(game.AreAllFree());
}

TEST(Piano, AMelodyTakesItsTimeOnAnyTablet) {
    for (const int rate : {19, 60, 120}) { // at 20 all notes would end with a frame
        Piano game;
        game.framesPerSecond = rate;
        const auto sheet = Resources::Load<NoteSheet>("Instruments/Star");
        double length = 0;
        for (const auto& note : sheet->notes) length += sheet->DurationOf(note);
        auto& playback = game.Get<Playback>("/Keys");
        const double began = game.Played();
        playback.StartPlayback(sheet);
        ASSERT_TRUE(game.RunUntil([&] { return !playback.IsPlaying(); }));
        EXPECT_NEAR(game.Played() - began, length, 0.15) << rate;
    }
}

TEST(Piano, TheMarksFollowTheList) {
    Piano game;
    for (const char* mark : {"Page1", "Page3"}) {
        EXPECT_EQ(game.Get<Engine::Image>(mark).sprite->Name(), "mark_on");
        EXPECT_EQ(game.Get<Engine::Image>("Page2").sprite->Name(), "mark");
        const Vec2 middle = Engine::Spot("List").screen;
        for (int swipe = 0; swipe < 3; ++swipe) game.Drag(middle + Vec2(200, 0), middle - Vec2(200, 0));
        game.Run(1);
    }
}

TEST(Piano, TheLightShowSweepsUpFirstAndNeverEnds) {
    Piano game;
    const auto glows = [&](int lamp) {
        return game.Get<Engine::Particles>(Text("/Lamps/", lamp, "/Glow")).IsPlaying();
    };
    ASSERT_TRUE(game.RunUntil([&] { return glows(20); }, 2));
    EXPECT_FALSE(glows(25));
    game.Run(14);
    EXPECT_TRUE(game.RunUntil([&] { return glows(25); }, 4));
}

} // namespace
} // namespace Game::RurerEdar::Music_Instruments::Scripts
