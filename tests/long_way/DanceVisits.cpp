/*
 * Plays the games of the dance club and lists them with their entrances. Each function starts when
 * its scene is open, notes what the store should keep, and ends by asking for the way back. Where
 * there is a reward, TakeReward comes last, since it books the diamonds and leaves the scene.
 */
#include "Child.h"

#include "EndPanel.h"
#include "minigames/dance_music/connect_pair/Player.h"
#include "minigames/dance_music/dance_battle/Player.h"
#include "minigames/dance_music/dj_game/Player.h"
#include "minigames/dance_music/instruments/Heard.h"
#include "minigames/dance_music/music_video/Director.h"

namespace LongWay {

static void FilmAVideo(Child& child) {
    using namespace RurerEdar::MusicVideo;
    Director director(child);
    child.Run(1.5);
    director.Tap("/Stories/New");
    // The step `clear` itself is still done, hence <=.
    for (int step = 0; step <= Lesson::clear; ++step) {
        child.Run(1.7);
        director.DoLessonStep(step);
    }
    director.FillStageAndRecord();
    director.Tap("/PinkLamp");
    director.Drag("/Lina/Middle", "/Drums");
    child.Run(2);
    director.WatchAndSave();
    ++child.account[Row::videos];
    child.TakeReward();
}

static void Battle(Child& child) {
    Game::RurerEdar::DanceBattle::Scripts::DanceToTheEnd(child);
    child.TakeReward();
}

static void PlayRecords(Child& child) {
    using namespace RurerEdar::DJGame;
    // PlayingTrack is negative until a track plays, and the list's name depends on it: track 2
    // gives "DjGame_Score_Track_2", one of the names that SavedAccount asks for.
    child.Await("the music", [] { return PlayingTrack() >= 0; });
    const std::string list = Text("DjGame_Score_Track_", PlayingTrack());
    // Ends with the panel, or after 200 s of play at the latest.
    for (const double end = child.Played() + 200; !Engine::HasEndPanel() && child.Played() < end;)
        TapNotes(child);
    // Read before TakeReward leaves the scene. It is set, not added, which fits one round on a
    // track.
    child.account[Row::Score(list)] = child.Get<ScoreController>("/Game").Score();
    child.TakeReward();
}

static void TryInstruments(Child& child) {
    const std::pair<std::string, const char*> instruments[] = {
        {"Piano", "/Keys/C4"}, {"Guitar", "/Strings/3"}, {"Drums", "/Kit/Snare"}, {"Trumpet", "/Trumpet/C5"}};
    for (const auto& [scene, part] : instruments) {
        // The entrance leads to the piano, so just the other three need a button.
        if (scene != "Piano") child.Touch("To" + scene);
        child.Await(scene);
        child.Run(3);
        child.Press(part);
        // Asked while the finger is still down, so that the note is sounding.
        EXPECT_NE(Heard(), Names{}) << scene;
        child.Run(1);
        child.Release();
    }
    child.Touch("/Frame/Exit/Safe/Back");
}

static void FindTwins(Child& child) {
    constexpr int lessonSteps = 4, memory = 10;
    for (int step = 0; step < lessonSteps; ++step) child.TapWhereShown();
    child.Run(1);
    Game::RurerEdar::ConnectPair::Player(child, Engine::Hand(child), memory).PlayToTheEnd();
    child.TakeReward();
}

std::vector<Visit> DanceVisits() {
    // Lambdas that capture nothing turn into the plain function pointer that Visit holds.
    return {{"Dressing", "FittingScene", [](Child& child) { child.DressUp("Shoes"); }},
            {"Studio", "MusicVideo", FilmAVideo},
            {"Stage", "DanceBattle", Battle},
            {"Deck", "DJGame", PlayRecords},
            {"Band", "Piano", TryInstruments},
            {"Bar", "RurerEdar_ConnectPair", FindTwins}};
}

} // namespace LongWay
