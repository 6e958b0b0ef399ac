/*
 * Plays the four instrument scenes by touches and compares the clips that sound, the states of the
 * animators and the shapes of the lines with what the fingers did. Heard() returns sorted names,
 * so expected lists must stand in alphabetical order, and it compares the whole group: a tone left
 * over from an earlier step fails a test as surely as a missing one. That is why many tests run on
 * until the last tones have faded. Records sound in the music group and are asked for separately.
 * A few tests build single parts from JSON to check their arithmetic.
 */
#include "Heard.h"
#include "RealClub.h"
#include "StartedSounds.h"
#include "engine/device/Screen.h"
#include "engine/draw/Animator.h"
#include "engine/draw/Line.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Control.h"
#include "engine/ui/Rectangle.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/dance_music/instruments/guitar/GuitarEqualizer.h"
#include "minigames/dance_music/instruments/shared/LineRendererSlider.h"
#include "minigames/dance_music/instruments/shared/Looks.h"
#include "minigames/dance_music/instruments/shared/Sounds.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {
namespace {

using Engine::Play;
using KOZ::StreamGroup;
using Tutorial::IdleHint;

TEST(Instruments, AreEnteredFromTheBandChangedByTheRowAndLeftInSilence) {
    ::Location::RealClub club(LocationType::DANCE_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Band/Entrance", "Piano"));
    // The way starts at the piano and comes back to it, so each step is a real change and one
    // scene is entered a second time.
    for (const std::string scene : {"Guitar", "Drums", "Piano", "Trumpet"}) {
        club.Run(0.6); // the scene comes to light
        EXPECT_EQ(club.Get<Engine::Rectangle>("To" + scene).Size().x, 100);
        // A record is started before each change, for only then does the silence in the next scene
        // show that the change has stopped it.
        club.Tap("/Shared/Records/Rock");
        club.Tap(club["To" + scene]);
        ASSERT_TRUE(club.RunUntilScene(scene));
        EXPECT_EQ(Heard(StreamGroup::MUSIC), Names{});
        // The button of the scene that is open is larger, 125 instead of 100, and cannot be
        // pressed.
        EXPECT_EQ(club.Get<Engine::Rectangle>("To" + scene).Size().x, 125);
        EXPECT_FALSE(club.Get<Engine::Button>("To" + scene).IsInteractable());
    }
    club.Run(0.6);
    // The first finger still holds the valve when the second taps the way out, so the tone is cut
    // off by leaving and not by a release.
    club.Press("/Trumpet/C5");
    club.Tap("/Frame/Exit/Safe/Back", 2);
    EXPECT_TRUE(club.RunUntilBack());
    EXPECT_FALSE(IsHeard("trumpet_c5"));
}

TEST(Instruments, OneRecordPlaysAtATime) {
    Play game({.scene = "Drums"});
    game.Tap("/Shared/Records/Pop");
    game.Run(0.5);
    game.Tap("/Shared/Records/Island");
    game.Run(0.5);
    EXPECT_EQ(Heard(StreamGroup::MUSIC), Names{"play_along_island"});
    // The sign of a record that plays is shown and hidden by its scale, 1 or 0.
    EXPECT_EQ(game["/Shared/Records/Pop/On"].transform->Scale().x, 0);
    EXPECT_EQ(game["/Shared/Records/Island/On"].transform->Scale().x, 1);
    game.Tap("/Shared/Records/Island");
    EXPECT_EQ(Heard(StreamGroup::MUSIC), Names{});
}

TEST(Instruments, ARecordPlaysOnWhenTheFingerBounces) {
    Play game({.scene = "Trumpet"});
    // The first two taps start the record, the next two stop it. In both rounds the second tap,
    // 0.15 s after the first, must not undo it.
    for (const Names& heard : {Names{"play_along_rock"}, Names{}}) {
        for (int tap = 0; tap < 2; ++tap) {
            game.Tap("/Shared/Records/Rock");
            game.Run(0.15);
        }
        EXPECT_EQ(Heard(StreamGroup::MUSIC), heard);
        // After a second a tap is a new wish again. Without this pause the next round would count
        // as more bouncing.
        game.Run(1);
    }
}

TEST(Instruments, ThoseWhoListenDanceToARecord) {
    for (const auto& [scene, listener] : {std::pair{"Piano", "/Case/Cat"},
                                          {"Guitar", "/Night/Moon"},
                                          {"Drums", "/Kit/Kick/Look/Star"},
                                          {"Trumpet", "/Trumpet/Bird"}}) {
        Play game({.scene = scene});
        // Waits up to 1.3 s for the state, because a listener who dances need not be in it at
        // every moment.
        const auto dances = [&] {
            return game.RunUntil([&] { return game.Get<Engine::Animator>(listener).Current() == "Enjoy"; },
                                 1.3);
        };
        game.Tap("/Shared/Records/Pop");
        game.Run(5);
        EXPECT_TRUE(dances()) << listener;
        EXPECT_EQ(game.Get<Engine::Animator>("/Shared/Records/Pop/Disc").Current(), "Turn");
        game.Tap("/Shared/Records/Pop");
        // Gives a dance that has begun the time to end before its absence is checked.
        game.Run(2.5);
        EXPECT_FALSE(dances()) << listener;
        EXPECT_EQ(game.Get<Engine::Animator>("/Shared/Records/Pop/Disc").Current(), "Sway");
    }
}

TEST(Instruments, ThoseWhoListenStayOnTheBeatAlsoAfterAHang) {
    // Listeners move on every second beat, that is about every 1.154 s.
    constexpr double pause = 2 * 60 / 104.; // s; "Pop" has 104 beats a minute
    for (const int rate : {20, 60, 120}) {
        Play game({.scene = "Piano"});
        game.framesPerSecond = rate;
        game.Tap("/Shared/Records/Pop");
        const KOZ::PlayingSound music =
            KOZ::AudioController::GetGroup(StreamGroup::MUSIC)->GetAllPlaying().at(0);
        int beats = 0;
        double worst = 0;
        auto& record = game.Get<BackgroundMusicButton>("/Shared/Records/Pop");
        record.OnBeat.Add(&record, [&] {
            ++beats;
            // The remainder is the way to the nearest multiple of the pause: at 3.4 s the nearest
            // is 3.46, which gives about -0.06.
            worst = std::max(worst, std::abs(std::remainder(music.Time(), pause)));
        });
        game.Run(15.3);
        // One frame that lasts a whole second stands for the hang.
        game.Frame(1);
        worst = 0; // what was due meanwhile came late
        game.Run(30);
        // The three stretches add up to 15.3 + 1 + 30 = 46.3 s, in which about 40 beats fit. The
        // hang must neither lose many of them nor count them twice.
        EXPECT_NEAR(beats, 46.3 / pause, 1.5) << rate;
        EXPECT_LT(worst, 0.15) << rate;
    }
}

TEST(Instruments, WhoFollowsTheHandLeavesThoseThatHaveNoEnd) {
    for (const char* scene : {"Drums", "Guitar", "Trumpet"}) {
        SCOPED_TRACE(scene);
        Play game({.scene = scene});
        // The shared object stands in the instrument scenes, so its absence tells that the scene
        // was left.
        const auto isOut = [] { return !World::FindObject("/Shared"); };
        while (!isOut() && game.Played() < 150) {
            IdleHint::Move shown;
            // Stores the move while it tests it, so after the wait shown holds the first hint that
            // points somewhere.
            const auto isShown = [&](const auto& hint) { return bool((shown = hint->Shown()).point); };
            game.RunUntil(
                [&] { return isOut() || std::ranges::any_of(World::FindAll<IdleHint>(), isShown); });
            // The wait also ends when the scene is left. Then no hint has filled shown, and its
            // point must not be read.
            if (isOut()) break;
            const Vec2 from = Engine::Spot(*shown.point->object).screen;
            // A hint without a goal asks for a tap, which is a drag that ends where it began.
            game.Drag(from, shown.to ? Engine::Spot(*shown.to->object).screen : from);
        }
        EXPECT_TRUE(game.RunUntilScene("RurerEdarLocation"));
    }
}

TEST(Instruments, WhatStandsBesideThemAnswersATap) {
    // The offsets are in units from the middle of the object, for those that are not to be touched
    // at their centre.
    for (const auto& [scene, thing, place, sound] :
         {std::tuple{"Piano", "/Case/Cat", Vec2(), "purr"},
          {"Piano", "/Case/Vase", Vec2(0, 1), "sparkle"},
          {"Guitar", "/Night/Moon", Vec2(), "sparkle"},
          {"Guitar", "/Amp", Vec2(0, 1), "boing"},
          {"Guitar", "/Guitar/Body", Vec2(-1, 3), "SFX_guitar_knock"},
          {"Guitar", "/Guitar/Head", Vec2(2, 0), "SFX_guitar_peg"},
          {"Trumpet", "/Meadow/Balloons", Vec2(0, 2.5f), "boing"},
          {"Trumpet", "/Trumpet/Bird", Vec2(0, 0.5f), "SFX_bird_sings"}}) {
        // A new game for each row keeps the sound of the row before out of the list.
        Play game({.scene = scene});
        game.Run(0.5);
        game.Tap(Beside(game[thing], place));
        EXPECT_EQ(Heard(), Names{sound}) << thing;
    }
}

TEST(Instruments, NothingStaysSilentOnTheWayOfAQuickFinger) {
    for (const auto& [scene, from, to, sounds] :
         {std::tuple{"Trumpet", "/Trumpet/C5", "/Trumpet/G5",
                     Names{"trumpet_c5", "trumpet_d5", "trumpet_e5", "trumpet_f5", "trumpet_g5"}},
          {"Drums", "/Kit/Crash", "/Kit/Ride", Names{"drum_cowbell", "drum_crash", "drum_ride"}}}) {
        Play game({.scene = scene});
        game.Press(from);
        // The finger jumps from the first to the last without a stop between. What lies on the
        // straight way has to sound as well, such as the cowbell between crash and ride.
        game.Move(to); // in one frame
        EXPECT_EQ(Heard(), sounds);
    }
}

TEST(Drums, EachSoundsInTheFrameOfTheTouchAlsoInALongRoll) {
    Play game({.scene = "Drums"});
    // Thirty strokes in quick succession, to see below that they do not use up the voices that the
    // other drums need.
    for (int beat = 0; beat < 30; ++beat) {
        game.Tap("/Kit/Snare");
        game.Run(0.05);
    }
    for (const auto& [drum, clip] : {std::pair{"Kick", "kick"},
                                     {"HighTom", "hightom"},
                                     {"Tom", "tom"},
                                     {"LowTom", "lowtom"},
                                     {"Hat", "hat"},
                                     {"Crash", "crash"},
                                     {"Ride", "ride"},
                                     {"Cowbell", "cowbell"},
                                     {"Tambourine", "tambourine"}}) {
        // Nothing runs between this press and the check, so a sound that started a few frames late
        // would fail.
        game.Press(game[Text("/Kit/", drum)]);
        EXPECT_TRUE(IsHeard(Text("drum_", clip))) << drum;
        game.Release();
    }
    // Of the thirty strokes only one is still heard, so older ones are not left to pile up.
    EXPECT_EQ(std::ranges::count(Heard(), "drum_snare"), 1);
}

TEST(Drums, BothHandsDrumAlsoOnOneDrumAndWithAThumbOnIt) {
    Play game({.scene = "Drums"});
    // The second finger stays on the bass drum while the first plays the hat. Neither may silence
    // the other.
    Engine::Fingers::Press(2, Engine::Spot("/Kit/Kick").screen);
    game.Press("/Kit/Hat");
    EXPECT_EQ(Heard(), (Names{"drum_hat", "drum_kick"}));
    game.Release(1);
    game.Release(2);

    // Finger 3 rests on the snare until the end of the test and must not keep the others from
    // striking.
    game.Press("/Kit/Snare", 3);
    game.Run(1);
    game.Press("/Kit/Snare", 0);
    // Fingers 1 and 0 take turns: on beat 1 finger 1 comes down and then finger 0 leaves, on beat
    // 2 it is the other way round. So the drum is never free between two strokes.
    for (int beat = 1; beat <= 8; ++beat) { // each finger comes before the last one has left
        game.Run(0.1);
        game.Press("/Kit/Snare", beat % 2);
        EXPECT_EQ(std::ranges::count(Heard(), "drum_snare"), 2) << "one is damped, one is struck";
        game.Release(1 - beat % 2);
    }
}

TEST(Drums, AHitIsSeenAndTheStarOnTheBassDrumIsGlad) {
    Play game({.scene = "Drums"});
    // The return type is written out because the lambda would otherwise return a copy, whose
    // colour would no longer change.
    const auto picture = [&](const std::string& path) -> Engine::SpriteRenderer& {
        return game.Get<Engine::SpriteRenderer>(path);
    };
    const auto& face = picture("/Kit/Kick/Look/Star/Face");
    // Taken before the first stroke, while the face is still at rest.
    const float middle = face.transform->LocalPosition().x;
    for (const auto& [drum, look, side] :
         {std::tuple{"Snare", "face_glad", -1}, {"Ride", "face_glad", 1}, {"Kick", "face_laugh", 0}}) {
        const std::string hit = Text("/Kit/", drum, "/Hit/");
        game.Press(game[Text("/Kit/", drum)]);
        game.Run(0.1);
        for (const char* part : {"Ring", "Flash", "Stick/Wood"})
            EXPECT_GT(picture(hit + part).color.a, 0.3) << drum << " " << part;
        EXPECT_EQ(face.sprite->Name(), look);
        // The face moves about 0.1 towards the drum that was struck. Times ten and rounded, this
        // is -1 for left, 1 for right and 0 for the bass drum itself.
        EXPECT_EQ(std::round((face.transform->LocalPosition().x - middle) * 10), side) << drum;
        game.Release();
        // After 1.2 s the marks of the stroke must be gone completely and the face be back, or the
        // next row would start from a wrong place.
        game.Run(1.2);
        for (const char* part : {"Ring", "Flash", "Stick/Wood"}) EXPECT_EQ(picture(hit + part).color.a, 0);
        EXPECT_EQ(face.sprite->Name(), "face");
        EXPECT_NEAR(face.transform->LocalPosition().x, middle, 0.001);
    }
}

TEST(Drums, ALongRollIsCheered) {
    Play game({.scene = "Drums"});
    // Ten strokes on two drums in turn, then a look whether the star cheers and the cheer is
    // heard.
    const auto isCheered = [&](double pause) {
        for (int beat = 0; beat < 10; ++beat) {
            game.Tap(beat % 2 ? "/Kit/Tom" : "/Kit/Snare");
            game.Run(pause);
        }
        return game.Get<Engine::Animator>("/Kit/Kick/Look/Star").Current() == "Cheer" && IsHeard("cheer");
    };
    // The slow roll comes first, since a cheer from a quick one could still be going on.
    EXPECT_FALSE(isCheered(0.6));
    // Counts from here on, so it includes the cheer for the quick roll in the next line.
    const Engine::StartedSounds sounds;
    EXPECT_TRUE(isCheered(0.1));
    const double end = game.Played() + 15;
    while (game.Played() < end) isCheered(0.02);
    // One cheer for the first quick roll and just one more in the 15 s of drumming that follow.
    EXPECT_EQ(sounds.Count("FX cheer"), 2) << "now and then is enough";
}

// Clips of the six strings without a chord. Both lists are in the order that Heard() gives, not in
// the order of the strings.
const Names open{"guitar_c4", "guitar_c5", "guitar_e4", "guitar_e5", "guitar_g3", "guitar_g4"};
const Names chordF{"guitar_a4", "guitar_c4", "guitar_c5", "guitar_f3", "guitar_f4", "guitar_f5"};

TEST(Guitar, EachTouchOfAPickStrokesItsChord) {
    Play game({.scene = "Guitar"});
    // The second touch is on a pick that is already chosen. It must stroke again and must not take
    // the choice back.
    for (int touch = 0; touch < 2; ++touch) {
        game.Tap("/Chords/F");
        game.Run(0.25);
        // The strings of a stroke may start one after the other; a quarter of a second later all
        // six must sound together.
        EXPECT_EQ(Heard(), chordF);
        EXPECT_LT(game.Get<Engine::SpriteRenderer>("/Chords/F").color.r, 1) << "it stays chosen";
        EXPECT_TRUE(game["/Chords/F/Rim"].IsShown());
        const auto& line = game.Get<Engine::Line>("/Strings/6/Line");
        // Point 8 lies within the string and shows how far it bows from its rest at 0.
        EXPECT_TRUE(game.RunUntil([&] { return line.points[8].y > 0.1; }, 0.2));
        game.Run(4.5);
        EXPECT_EQ(Heard(), Names{});
    }
}

TEST(Guitar, AStrokeSoundsTheChosenChord) {
    Play game({.scene = "Guitar"});
    // Lets everything fade first, also what the taps on the picks have struck, so that only this
    // stroke is heard.
    const auto strum = [&] {
        game.Run(4.5);
        game.Drag("/Strings/1", "/Strings/6");
        return Heard();
    };
    EXPECT_EQ(strum(), open);
    game.Tap("/Chords/C");
    game.Tap("/Chords/F");
    // A colour of 1 is the plain look and 0.5 the chosen one: choosing F has set C free.
    EXPECT_EQ(game.Get<Engine::SpriteRenderer>("/Chords/C").color.r, 1);
    EXPECT_EQ(game.Get<Engine::SpriteRenderer>("/Chords/F").color.r, 0.5f);
    EXPECT_EQ(strum(), chordF);
}

TEST(Guitar, AStrokeWithinOneFrameSoundsAndSwingsEveryString) {
    Play game({.scene = "Guitar"});
    game.Tap("/Chords/F"); // the way from here to the next touch is no stroke
    game.Run(4.5);
    // Touches down beside the first string, outside the six, where nothing may sound yet. The next
    // move ends beyond the last one, so all six lie between two frames.
    game.Press(Beside(game["/Strings/1"], {0.9f, 0.8f}));
    EXPECT_EQ(Heard(), Names{});
    game.Move(Beside(game["/Strings/6"], {0.9f, -0.8f}));
    EXPECT_EQ(Heard(), chordF);
    for (int string = 1; string <= 6; ++string) {
        const auto& line = game.Get<Engine::Line>(Text("/Strings/", string, "/Line"));
        EXPECT_TRUE(game.RunUntil([&] { return line.points[8].y > 0.1; }, 0.2)) << string;
    }
}

TEST(Guitar, OnAPhoneAQuickShakeRingsEachStringAndATremblingFingerOne) {
    Play game({.scene = "Guitar"});
    // The density of the screen is shared by all tests, so the usual value is kept and put back at
    // the end. Only EXPECT stands between, for a failed ASSERT would return early and leave 11
    // behind.
    const float usual = std::exchange(Engine::Screen::pixelsPerMillimetre, 11.f);
    const Engine::StartedSounds sounds;
    const auto shake = [&](float units) { // to both sides of the edge between two strings
        const int before = sounds.Count("FX guitar");
        const auto at = [&](double time) {
            // The cosine takes 0.2 s for a whole swing, so the finger goes to and fro five times a
            // second around a place 0.37 below the third string.
            return Beside(game["/Strings/3"], {0, units * std::cos(10 * Engine::pi * float(time)) - 0.37f});
        };
        game.Press(at(0));
        for (const double began = game.Played(); game.Played() < began + 2;)
            game.Move(at(game.Played() - began));
        game.Release();
        return sounds.Count("FX guitar") - before;
    };
    // Twenty ways in 2 s with three strings each make 60, and the touch itself adds one.
    EXPECT_NEAR(shake(0.8f), 61, 4) << "three strings are crossed ten times a second";
    // The small tremble stays between 0.22 and 0.52 below the string. After the first tone it must
    // not ring anything more.
    EXPECT_EQ(shake(0.15f), 1);
    Engine::Screen::pixelsPerMillimetre = usual;
}

TEST(Guitar, AStringBowsToTheFingersSideAlsoNearItsEnds) {
    Play game({.scene = "Guitar"});
    for (const Vec2 finger : {Vec2(-6, 0.3f), Vec2(6, -0.3f)}) {
        game.Press(Beside(game["/Strings/3"], finger));
        game.Run(0.1);
        // The product is positive only when string and finger are on the same side. With the
        // finger at -0.3 a bow of -0.2 gives 0.06 and passes.
        EXPECT_GT(game.Get<Engine::Line>("/Strings/3/Line").points[8].y * finger.y, 0.05);
        game.Release();
    }
}

TEST(Guitar, AStringFollowsToItsRadiusAndSwingsBackWhereverTheFingerIsLifted) {
    Play game({.scene = "Guitar"});
    const auto bow = [&] { return game.Get<Engine::Line>("/Strings/1/Line").points[8].y; };
    // The finger leaves once where it was and once far above the string.
    for (const Vec2 lifted : {Vec2(0, 0.34f), Vec2(0, 1.5f)}) {
        game.Press(Beside(game["/Strings/1"], {0, 0.34f}));
        EXPECT_TRUE(IsHeard("guitar_g3"));
        game.Run(0.3);
        // The finger is 0.34 away and the string stops at 0.26, so 0.08 short of its middle.
        EXPECT_NEAR(bow(), 0.26, 0.001);
        // Moves and lifts the finger in one step, so the string gets no frame in which it could
        // follow to the new place.
        Engine::Fingers::Release(1, Beside(game["/Strings/1"], lifted).screen);
        // Set free, the string must swing through its rest to the other side and not just creep
        // back.
        EXPECT_TRUE(game.RunUntil([&] { return bow() < -0.1; }, 0.3));
        game.Run(4.5);
        EXPECT_NEAR(bow(), 0, 0.005);
    }
}

TEST(Guitar, EachStringBowsToTheFingerThatPlucksIt) {
    Play game({.scene = "Guitar"});
    const auto bow = [&](int string) {
        return game.Get<Engine::Line>(Text("/Strings/", string, "/Line")).points[8].y;
    };
    // Two fingers hold two strings to opposite sides, one up and one down.
    game.Press(Beside(game["/Strings/2"], {-4, 0.3f}), 1);
    game.Press(Beside(game["/Strings/5"], {4, -0.3f}), 2);
    EXPECT_EQ(Heard(), (Names{"guitar_c4", "guitar_c5"}));
    game.Run(0.1);
    EXPECT_GT(bow(2), 0.2);
    EXPECT_LT(bow(5), -0.2);
    game.Press(Beside(game["/Strings/2"], {2, -0.3f}), 3); // plucks it anew
    game.Run(0.1);
    EXPECT_LT(bow(2), -0.2);
    // The first finger no longer rules this string, as the third plucked it later. Lifting it must
    // not set the string free.
    game.Release(1);
    game.Run(0.1);
    EXPECT_LT(bow(2), -0.2);
    // Now the finger that holds it leaves, and the string swings up. The fifth is still held by
    // finger 2 and must stay down.
    game.Release(3);
    EXPECT_TRUE(game.RunUntil([&] { return bow(2) > 0.1; }, 0.3));
    EXPECT_LT(bow(5), -0.2);
}

TEST(Guitar, TheBarsDanceForASecondAfterTheLastNote) {
    Play game({.scene = "Guitar"});
    // Sums how far the six bars stand above their lowest place, 0.32.
    const auto raised = [&] {
        float sum = 0;
        for (int bar = 1; bar <= 6; ++bar)
            sum += game[Text("/Amp/", bar)].transform->LocalPosition().y - 0.32f;
        return sum;
    };
    // The second note comes 0.55 s after the first. At the second check more than a second has
    // passed since the first, so the bars are up only because the new note has prolonged the
    // dance.
    for (int note = 0; note < 2; ++note) {
        game.Tap("/Strings/3");
        game.Run(0.55);
        EXPECT_GT(raised(), 1);
    }
    // Together with the last 0.55 s this makes 1.15 s since the last note, just over the second
    // for which the bars dance.
    game.Run(0.6);
    EXPECT_NEAR(raised(), 0, 0.001);
}

TEST(Guitar, ABarTakesTheStateBelowItsCurveOfThoseThatWereSnapped) {
    Play game(R"({ "namespace": "Game.RurerEdar.Music_Instruments", "Bar": { "GuitarEqualizer": {
        "controls": [{ "control": ".", "states": [[0, 0]] }], "curves": [[[0, 0.99], [1, 0.99]]] } } })");
    auto& equalizer = game.Get<GuitarEqualizer>("Bar");
    // Each round puts the bar at a new height and adds it to the states that the curve chooses
    // from.
    for (const float height : {1.f, 2.f, 3.f, 4.f}) {
        equalizer.transform->SetLocalPosition({0, height, 0});
        equalizer.SnapshotPosition();
    }
    equalizer.Play();
    game.Run(0.5);
    // The curve stays at 0.99, just short of the top state. The bar must take the whole state
    // below, 3, neither the nearest, 4, nor a height between the two.
    EXPECT_EQ(equalizer.transform->LocalPosition().y, 3);
}

TEST(Trumpet, ASlideReleasesOneValveAndBlowsThroughTheNext) {
    Play game({.scene = "Trumpet"});
    const auto isPressed = [&](const char* valve) {
        return game.Get<Engine::Animator>(valve).GetBool("Pressed");
    };
    game.Press("/Trumpet/C5");
    EXPECT_EQ(Heard(), Names{"trumpet_c5"});
    EXPECT_TRUE(isPressed("/Trumpet/C5"));
    game.Move("/Trumpet/D5");
    // A second is enough for the first tone to fade, so only the valve under the finger is left in
    // the list.
    game.Run(1);
    EXPECT_EQ(Heard(), Names{"trumpet_d5"});
    EXPECT_FALSE(isPressed("/Trumpet/C5"));
    EXPECT_TRUE(isPressed("/Trumpet/D5"));
    EXPECT_EQ(game.Get<Engine::Animator>("/Trumpet/Bell").Current(), "Play");
    game.Release();
    game.Run(0.5);
    EXPECT_EQ(Heard(), Names{});
    EXPECT_FALSE(isPressed("/Trumpet/D5"));
}

TEST(Trumpet, AlsoTheBellTheMouthpieceAndThePipesToot) {
    Play game({.scene = "Trumpet"});
    // Places on the brass, measured from the bell. They all have to blow the same tone as the
    // valve C5 and send out its ribbon.
    for (const Vec2 place : {Vec2(3.5f, 1), Vec2(-13.2f, 0.4f), Vec2(-12, -2.5f), Vec2(-11, 0),
                             Vec2(0.4f, -2.5f), Vec2(-0.9f, -1)}) {
        game.Press(Beside(game["/Trumpet/Bell"], place));
        game.Run(0.5);
        EXPECT_EQ(Heard(), Names{"trumpet_c5"}) << place.x << " " << place.y;
        EXPECT_EQ(game.Get<Engine::Animator>("/Trumpet/Bell").Current(), "Play");
        EXPECT_GT(game.Get<Engine::Line>("/Ribbons/C5").points.size(), 50u);
        game.Release();
        // The ribbon and the tone need this time to go, or the next place would find them still
        // there.
        game.Run(1.5);
        EXPECT_EQ(Heard(), Names{});
    }
}

TEST(Trumpet, DoesNotTootUnderTheBirdThatHopsAwayFromTheFinger) {
    Play game({.scene = "Trumpet"});
    int toots = 0;
    auto& bell = game.Get<::Game::Scripts::PointerSystem::PointerEventForwarder>("/Trumpet/Bell");
    // Counts how often a finger enters the bell, which would make it toot.
    bell.OnPointerEnterEvent.Add(&bell, [&] { ++toots; });
    game.Press(Beside(game["/Trumpet/Bird"], {0, -0.1f}));
    EXPECT_TRUE(IsHeard("SFX_bird_sings"));
    // The finger stays where it is while the bird hops away, so the bell beneath is uncovered.
    // That must not count as entering it.
    game.Run(1);
    EXPECT_EQ(toots, 0);
}

TEST(Trumpet, AHeldValveSoundsOnWhileTheOtherHandPlays) {
    Play game({.scene = "Trumpet"});
    game.Press("/Trumpet/C5", 1);
    game.Run(1);
    // The second finger plays two notes in turn, and its release after the first must not end the
    // tone that the first finger holds.
    game.Tap("/Trumpet/E5", 2);
    game.Run(0.5);
    game.Press("/Trumpet/G5", 2);
    EXPECT_EQ(Heard(), (Names{"trumpet_c5", "trumpet_g5"}));
    EXPECT_TRUE(game.Get<Engine::Animator>("/Trumpet/C5").GetBool("Pressed"));
    game.Release(1);
    game.Run(0.5);
    EXPECT_EQ(Heard(), Names{"trumpet_g5"});
}

TEST(Trumpet, AlsoAShortNoteFliesThroughTheSkyAndLeavesItClear) {
    Play game({.scene = "Trumpet"});
    const auto& sound = game.Get<Engine::Line>("/Ribbons/C5");
    // The second round shows that a ribbon that was cleared can fly again.
    for (int note = 0; note < 2; ++note) {
        game.Press("/Trumpet/C5");
        game.Run(0.1);
        game.Release();
        game.Run(0.25);
        // The valve was let go after 0.1 s, yet 0.25 s later the ribbon has grown to more than
        // half its way.
        EXPECT_GT(sound.points.size(), 50u);
        EXPECT_GT(sound.endWidth, 0.5);
        game.Run(1.2);
        EXPECT_TRUE(sound.points.empty());
    }
}

TEST(InstrumentLooks, ALineTurnsRoundAtTheLengthThatItHas) {
    Play game(R"({ "namespace": "Game.RurerEdar.Music_Instruments", "Ray": { "at": [5, 5], "Line": {},
        "CubicBezierSpline": { "controlPoints": [[0, 0, 0], [1, 0, 0], [2, 0, 0], [3, 0, 0]] },
        "LineRendererSlider": { "lineRenderer": ".", "cubicBezierSpline": "." } } })");
    auto& slider = game.Get<LineRendererSlider>("Ray");
    const auto& points = game.Get<Engine::Line>("Ray").points;
    game.Frame();
    slider.Activate();
    // The second call must change nothing: the line neither starts anew nor grows at twice the
    // speed.
    slider.Activate();
    game.Run(0.5);
    // The line gains 100 points a second, so half a second gives 50. The tolerance of 4 allows for
    // a few frames.
    EXPECT_NEAR(double(points.size()), 50, 4);
    slider.Deactivate();
    game.Run(0.25);
    // A quarter of a second back from 50 leaves 25, so it turned round where it was and did not
    // first jump to its full length.
    EXPECT_NEAR(double(points.size()), 25, 4);
    slider.Activate();
    game.Run(0.8);
    // 25 and another 80 would be 105, but the line ends at 100.
    ASSERT_EQ(points.size(), 100u);
    // The last point is that of the curve itself, 3, although the object stands at 5: the points
    // do not include its place.
    EXPECT_NEAR(points.back().x, 3, 0.01);
    slider.Deactivate();
    game.Run(1.1);
    EXPECT_TRUE(points.empty());
    // Fills the line at once, with no frame between the call and the check.
    slider.InstantFill();
    EXPECT_EQ(points.size(), 100u);
}

TEST(InstrumentLooks, APatternGrowsEvenlyAndBeginsAgainAndAColourShowsTheChoice) {
    Play game(
        R"({ "namespace": "Game.RurerEdar.Music_Instruments", "Wall": { "SpriteRenderer": { "mode": "Tiled", "size": [4, 1] },
        "SpriteRendererPatternAnimation": { "targetSize": [8, 1], "duration": 2 },
        "ChangeSpriteRendererColorSelectable": { "spriteRenderer": ".", "selectedColor": "#FF0000" } } })");
    const auto& wall = game.Get<Engine::SpriteRenderer>("Wall");
    game.Run(2.5);
    // From 4 to 8 in 2 s is 2 a second. After 2.5 s the pattern has begun again and grown for half
    // a second, which gives 5.
    EXPECT_NEAR(wall.size.x, 5, 0.1);
    auto& look = game.Get<ChangeSpriteRendererColorSelectable>("Wall");
    look.Select();
    // The chosen colour is pure red, so green falls from 1 to 0 and comes back when the choice is
    // taken away.
    EXPECT_EQ(wall.color.g, 0);
    look.DeSelect();
    EXPECT_EQ(wall.color.g, 1);
}

} // namespace
} // namespace Game::RurerEdar::Music_Instruments::Scripts
