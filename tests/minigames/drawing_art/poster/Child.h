#pragma once

#include "Hand.h"
#include "minigames/drawing_art/poster/lists/CategoryButtons.h"
#include "minigames/drawing_art/poster/lists/ThemeList.h"

namespace Game::Poster {

using Engine::Hand, Engine::Play, Engine::Spot;

inline Object& At(std::string_view path) { return *World::FindObject(path); }
inline std::vector<Ref<MultiTouchElement>> Placed() { return At("/Poster").GetAllBelow<MultiTouchElement>(); }
inline std::vector<Ref<ContentButton>> Offered() { return At("/Items/Case").GetAllBelow<ContentButton>(); }

/// So many units from the poster's middle.
inline Spot OnPoster(Vec2 offset) {
    return Vec2(Engine::Camera::Main()->WorldToScreen(Vec2(At("/Poster").transform->Position()) + offset));
}

/// The tile in front, which alone has a button.
inline Object& FrontTile() {
    const auto buttons = At("/Themes/List").GetAllBelow<Engine::Button>();
    EXPECT_EQ(buttons.size(), 1);
    return *buttons.at(0)->object->Parent();
}

/// Plays by touches alone.
class Child {
public:
    explicit Child(Play& game) : game(game), hand(game) {}

    void Swipe() {
        hand.Drag({800, 420}, {520, 420});
        game.Run(1);
    }
    void Choose() {
        hand.Tap(*FrontTile().Find("Choose"));
        game.Run(1.1);
    }
    void Open(const std::string& tab) {
        hand.Tap(At("/Categories/Tabs/" + tab));
        game.Run(0.3); // nobody takes at once what has only just come
    }
    void Take(size_t place) { hand.Tap(*Offered().at(place)->object); }
    void Put(size_t place, Vec2 offset) {
        Take(place);
        Move(*Placed().back(), offset);
    }
    void Move(const MultiTouchElement& element, Vec2 offset) {
        hand.Press(*element.object);
        game.Move(OnPoster(offset));
        game.Run(0.2);
        hand.Release();
        game.Frame();
    }
    /// Two fingers beside the poster, of which the second goes by `way`.
    void Stretch(Vec2 way) {
        const Vec2 from(150, 300);
        game.Press({50, 300}, 1);
        game.Drag(from, from + way, 2);
        game.Release(1);
    }

private:
    Play& game;
    Hand hand;
};

} // namespace Game::Poster
