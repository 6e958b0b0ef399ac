#pragma once

#include "Diamonds.h"
#include "EndPanel.h"
#include "Hand.h"
#include "minigames/sport/gymnastics/routine/GymnasticsGame.h"

namespace SportClub::Gymnastics {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the routine and touches.
class ArenaPlayer {
public:
    explicit ArenaPlayer(Engine::Play& game) : game(game) {}

    float Bar() const { return game.Get<Engine::Slider>("/Board/Bar").Value(); }
    Ref<MovableItem> Offered() const { return game["/Board"].GetBelow<MovableItem>(); }
    template <class T> Ref<T> Element() const { return game["/Elements"].GetBelow<T>(); }
    int ElementCount() const { return int(game["/Elements"].GetAllBelow<IParticleSetter>().size()); }
    bool SeesHand() const {
        const auto hand = game.Get<GymnasticTutorial>("/Lessons").spawnItem->GetFinger();
        return hand->IsShown();
    }

    void HandOver(Engine::Hand& hand) {
        game.Run(0.8); // the trolley rolls in
        hand.Drag(*Offered()->object, "/Gymnast/Middle");
    }
    /// Lets others run out until there is one of this kind.
    template <class T> T& Await() {
        game.RunUntil([&] { return bool(Element<T>()); }, 120);
        return *Element<T>();
    }
    /// Does the one thing that the screen asks for.
    void Act(Engine::Hand& hand) {
        if (Offered()) return HandOver(hand);
        game.Run(0.5); // until the next one can be caught
        if (const auto tap = Element<ClickItem>()) return hand.Tap(*tap->object);
        if (const auto swipe = Element<DragItem>())
            hand.Drag(*swipe->object->Find("Handle"), *swipe->object->Find("Goal"));
    }
    void PlayRoutine(Engine::Hand hand) {
        for (const double end = game.Played() + 400; !Engine::HasEndPanel() && game.Played() < end;)
            Act(hand);
    }

private:
    Engine::Play& game;
};

/// The real scene from its first offer on, with its player.
class Arena : public Engine::Play, public ArenaPlayer {
public:
    explicit Arena(int seed = 7)
        : Play({.scene = "Gymnastics", .store = {{diamondsKey, 0}}, .seed = seed}),
          ArenaPlayer(static_cast<Play&>(*this)) {
        RunUntil([&] { return bool(Offered()); });
    }
};

} // namespace SportClub::Gymnastics
