#pragma once

#include "Hand.h"
#include "engine/device/Preferences.h"
#include "minigames/drawing_art/numbers_painting/SceneInitializer.h"
#include "minigames/drawing_art/numbers_painting/StaticData.h"

namespace Game::DrawClub::NumbersPainting {

using Engine::Play;
namespace Preferences = Engine::Preferences;

constexpr const char* gallery = "NumbersPainting_SelectPicture";
constexpr const char* studio = "NumbersPainting";

/// As many as content/paintings has, the lesson's not counted.
inline int PictureCount() { return int(Engine::Content::List("texts/paintings", ".json").size()) - 1; }

/// The gallery of a child who has had the lesson and has just started the program.
inline Engine::Opening AfterLesson(decltype(Engine::Opening::store) store = {}, int seed = 7) {
    StaticData::PuzzleID = 0;
    store.push_back({"NumbersPainting_Tutorial", 1});
    store.push_back({"ResourceCount-Diamonds", 0});
    return {.scene = gallery, .store = store, .seed = seed};
}

inline bool IsHandAt(Vec2 screen) {
    for (const auto& finger : World::FindAll<KOZ_Tutorials::Finger>())
        if (finger->IsShown() && (Engine::Spot(*finger->object).screen - screen).Length() < 10) return true;
    return false;
}

/// Plays both scenes by touches alone.
class Painter {
public:
    explicit Painter(Play& game) : game(game), hand(game) {}
    Painter(Play& game, int seed) : game(game), hand(Engine::Hand::Clumsy(game, seed)) {}

    /// The picture that hangs in that place of the gallery.
    bool Open(size_t place = 0) {
        const Object& sheet = *game["/Gallery/Pictures/Content"].Children().at(place);
        for (int pushes = 0; pushes < 12; ++pushes) {
            const float x = Engine::Spot(sheet).screen.x;
            if (x > 130 && x < 1150) break;
            game.Drag({800, 420}, {x < 130 ? 1000.f : 600.f, 420});
            game.Run(2);
        }
        game.Tap(sheet);
        return game.RunUntilScene(studio);
    }
    bool Back() {
        game.Touch("/UI/Safe/Back");
        return game.RunUntilScene(gallery);
    }

    Puzzle& Picture() const { return *World::Find<Puzzle>(); }
    int Number() const { return game.Get<Game>("/Game").ID(); }
    bool IsDone() const { return game.Get<Game>("/Game").IsCompleted(); }
    CameraTouchZoom& View() const { return game.Get<CameraTouchZoom>("/Frame/Camera"); }
    Object& Colour(size_t place) const { return *game["/UI/Colors/View/Content"].Children().at(place); }
    int Coloured() const {
        return int(std::ranges::count(Picture().PuzzleParts, true, &PuzzlePart::isColoured));
    }
    /// The first of that number; none when it is finished.
    Ref<PuzzlePart> White(int number) const {
        for (const auto& part : Picture().PuzzleParts)
            if (part->ID() == number && !part->isColoured) return part;
        return nullptr;
    }
    static Vec2 LabelOf(const PuzzlePart& part) {
        return Engine::Camera::Main()->WorldToScreen(part.text->transform->Position());
    }

    void Choose(size_t place) { game.Tap(Colour(place)); }
    void Use(const std::string& booster) { game.Touch("/UI/Boosters/Panel/" + booster); }
    /// Two fingers spread around a point of the screen.
    void ComeCloser(Vec2 at, float times) {
        const Vec2 reach{20, 0};
        game.Press(at - reach, 1);
        game.Press(at + reach, 2);
        game.Move(at - reach * times, 1);
        game.Move(at + reach * times, 2);
        game.Release(1);
        game.Release(2);
    }
    void PaintOne() { hand.Tap(LabelOf(*White(Number()))); }
    /// Goes on until so many regions are left; tells how many taps that took.
    int PaintAllBut(int left = 0) {
        int taps = 0;
        for (; taps < 2000 && Coloured() + left < int(Picture().PuzzleParts.size()); ++taps) PaintOne();
        return taps;
    }

private:
    Play& game;
    Engine::Hand hand;
};

} // namespace Game::DrawClub::NumbersPainting
