#pragma once

#include "Hand.h"
#include "clubs/dance_draw/color_picker/AverageColor.h"
#include "minigames/drawing_art/colour_mix/flow/FinalController.h"

namespace ColorMix {

using Engine::Hand, Engine::NearlyEqual, Engine::Play, Engine::Spot, Engine::SpriteRenderer;
using Location::DrawClub::ColorPicker::GetAverageColor;

constexpr auto sheet = "/Easel/Paper/Sheet";
constexpr double wholeBlend = 2.2; // s
constexpr int bottleCount = 5;

/// Plays by touches, and looks only at what a child sees. Bottles count from 1.
class Painter {
public:
    explicit Painter(Play& game) : Painter(game, Hand(game)) {}
    Painter(Play& game, Hand hand) : game(game), hand(std::move(hand)) { game.Run(4); }

    Color Paint(int bottle) const { return Bottle(bottle).Get<ColorsItem>()->GetColor(); }
    Color OnBrush() const { return game.Get<Engine::Image>("Hair").color; }
    int Result() const { return game.Get<ColorMixer>("/Game").GetResult(); }
    size_t Dabs() const { return game["Lines"].GetAllBelow<SpriteRenderer>().size(); }
    /// The two bottles that give the target.
    std::pair<int, int> Recipe() const {
        const Color target = game.Get<SpriteRenderer>("/Target/Colour").color;
        for (int first = 1; first <= bottleCount; ++first)
            for (int second = 1; second < first; ++second)
                if (NearlyEqual(GetAverageColor(Paint(first), Paint(second)), target)) return {first, second};
        throw std::runtime_error("no two bottles give the target");
    }

    void Take() {
        finger = Spot("Brush").screen;
        hand.Press(finger);
    }
    void PutBack() {
        hand.Release();
        game.Run(0.4);
    }
    void Dip(int bottle) { Go(Spot(Bottle(bottle)).screen); }
    /// Where the lesson's hand leads from the brush, straight.
    void Follow() {
        const auto& lesson = game.Get<ColorMixTutorial>("/Lesson");
        Go(Spot(*lesson.steps.at(size_t(lesson.CurrentStepIndex())).MoveToPoint->object).screen);
    }
    void Stroke(double seconds) {
        const Vec2 middle = Spot(sheet).screen;
        Go(middle);
        for (int frame = 0; frame < seconds * 60; ++frame) {
            finger = middle + Vec2(130 * std::sin(float(frame) / 7), 80 * std::cos(float(frame) / 23));
            hand.Steer(finger);
        }
    }
    void MixTheTarget() {
        const auto [first, second] = Recipe();
        Take();
        Dip(first);
        Stroke(0.3);
        Dip(second);
        Stroke(wholeBlend);
        PutBack();
    }
    /// Until the bar has filled.
    void Finish() {
        hand.Tap("Done");
        game.Run(4);
    }

private:
    Object& Bottle(int number) const { return game[Text("/Tools/Bottles/", number)]; }
    /// Straight, and rests there for a moment.
    void Go(Vec2 to) {
        for (int part = 1; part <= 13; ++part)
            hand.Steer(Engine::Mix(finger, to, std::min(float(part) / 10, 1.f)));
        finger = to;
    }

    Play& game;
    Hand hand;
    Vec2 finger;
};

} // namespace ColorMix
