#pragma once

#include "Hand.h"
#include "engine/device/Preferences.h"
#include "minigames/sport/gymnastics/routine/GymnasticsGame.h"

namespace SportClub::Gymnastics {

/// The real scene from its first offer on, and a player who looks at it and touches.
class Arena : public Engine::Play {
public:
    static constexpr auto diamondsKey = "ResourceCount-Diamonds";

    explicit Arena(int seed = 7) : Play({.scene = "Gymnastics", .store = {{diamondsKey, 0}}, .seed = seed}) {
        RunUntil([&] { return bool(Offered()); });
    }

    int Diamonds() const { return Engine::Preferences::GetInt(diamondsKey); }
    float Bar() const { return Get<Engine::Slider>("/Board/Bar").Value(); }
    Ref<MovableItem> Offered() const { return (*this)["/Board"].GetBelow<MovableItem>(); }
    template <class T> Ref<T> Element() const { return (*this)["/Elements"].GetBelow<T>(); }
    int ElementCount() const { return int((*this)["/Elements"].GetAllBelow<IParticleSetter>().size()); }
    bool SeesHand() const {
        const auto hand = Get<GymnasticTutorial>("/Lessons").spawnItem->GetFinger();
        return hand->IsShown();
    }

    void HandOver(Engine::Hand& hand) {
        Run(0.8); // the trolley rolls in
        hand.Drag(*Offered()->object, "/Gymnast/Middle");
    }
    /// Lets others run out until there is one of this kind.
    template <class T> T& Await() {
        RunUntil([&] { return bool(Element<T>()); }, 120);
        return *Element<T>();
    }
    /// Does the one thing that the screen asks for.
    void Act(Engine::Hand& hand) {
        if (Offered()) return HandOver(hand);
        Run(0.5); // until the next one can be caught
        if (const auto tap = Element<ClickItem>()) return hand.Tap(*tap->object);
        if (const auto swipe = Element<DragItem>())
            hand.Drag(*swipe->object->Find("Handle"), *swipe->object->Find("Goal"));
    }
    void PlayRoutine(Engine::Hand hand) {
        while (Diamonds() == 0 && Played() < 400) Act(hand);
    }
};

} // namespace SportClub::Gymnastics
