#pragma once

#include "Hand.h"
#include "engine/device/Preferences.h"
#include "minigames/dance_music/music_video/flow/MusicVideoController.h"

namespace RurerEdar::MusicVideo {

inline const std::string lessonKey = "MusicVideoTutorial", createLessonKey = "MusicVideoCreateClipTutorial";

/// Makes music videos by touches alone.
class Director {
public:
    explicit Director(Engine::Play& game) : Director(game, Engine::Hand(game)) {}
    Director(Engine::Play& game, Engine::Hand hand) : game(game), hand(std::move(hand)) {}

    void Tap(const std::string& thing) { hand.Tap(game.InView(thing)); }
    /// Of a new clip.
    void OpenDolls() {
        Tap("/Stories/New");
        Tap("/Catalogue/Tabs/Dolls");
    }
    void Drag(const std::string& thing, const std::string& to) {
        hand.Drag(game.InView(thing), game.InView(to));
        game.Run(0.2);
    }
    /// Out of the catalogue: straight up, and then over.
    void Place(const std::string& thing, const std::string& place) {
        const Vec2 from = game.InView(thing + "Cell").screen;
        const Engine::Spot to = game.InView("/Places/" + place);
        hand.Press(from);
        for (int frame = 0; frame < 60; ++frame) hand.Steer(frame < 5 ? from + Vec2(0, 50) : to);
        hand.Release();
        game.Run(0.2);
    }
    void Back() { Tap("/Frame/Exit/Safe/Back"); }
    void Answer(const std::string& button, const std::string& question = "/Question") {
        game.Run(0.6);
        Tap(question + "/Box/" + button);
        game.Run(0.6);
    }

    void DoLessonUntil(int step) {
        Tap("/Stories/New");
        for (int done = 0; done < step; ++done) DoLessonStep(done);
        game.Run(1.5);
    }

    /// From the stories panel to a running recording.
    void BuildAndRecord() {
        Tap("/Stories/New");
        FillStageAndRecord();
    }
    /// With Lina, the drums and a lamp.
    void FillStageAndRecord() {
        Tap("/Catalogue/Tabs/Dolls");
        Place("Lina", "LeftDoll/Middle");
        Tap("/Catalogue/Tabs/Instruments");
        Place("Drums", "LeftInstrument");
        Tap("/Catalogue/Tabs/Lights");
        Place("PinkLamp", "LeftLamp");
        Tap("/Controls/Record");
        game.Run(1);
    }
    /// From a running recording to the end panel.
    void WatchAndSave() {
        Tap("/Controls/Stop");
        Tap("/Playback/Buttons/Play");
        Tap("/Covers/Pictures/Second");
    }

    void DoLessonStep(int step) {
        using namespace Lesson;
        switch (Step(step)) {
        case chooseDolls:
            return Tap("/Catalogue/Tabs/Dolls");
        case placeFirstDoll:
            return Place("Lina", "LeftDoll/Middle");
        case placeSecondDoll:
            return Place("Rami", "RightDoll/Middle");
        case chooseInstruments:
            return Tap("/Catalogue/Tabs/Instruments");
        case placeInstrument:
            return Place("Drums", "LeftInstrument");
        case chooseLights:
            return Tap("/Catalogue/Tabs/Lights");
        case placeFirstLight:
            return Place("PinkLamp", "LeftLamp");
        case placeSecondLight:
            return Place("BlueLamp", "RightLamp");
        case record:
            return Tap("/Controls/Record");
        case switchFirstLight:
            return Tap("/PinkLamp");
        case switchSecondLight:
            return Tap("/BlueLamp");
        case playInstrument:
            return Drag("/Lina/Middle", "/Drums");
        case touchDoll:
            return Tap("/Rami/Middle");
        case chooseDance:
            return Tap("/Controls/Dances/dancing_4");
        case moveDoll:
            Drag("/Rami/Middle", "/Lesson/Goal");
            return game.Run(5);
        case finishRecording:
            return Tap("/Controls/Stop");
        case watch:
            Tap("/Playback/Buttons/Play");
            game.RunUntil([&] { return LessonStep() == clear; }, 100);
            return;
        case clear:
            return Answer("Confirm", "/LessonEnd");
        }
    }
    int LessonStep() const { return game.Get<MusicVideoTutorial>("/Lesson").CurrentStepIndex(); }

private:
    Engine::Play& game;
    Engine::Hand hand;
};

} // namespace RurerEdar::MusicVideo
