#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "minigames/sport/hoops/match/GameProcess.h"

namespace Game::SportClub::Hoops::Scripts {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the colours and taps.
class RacePlayer {
public:
    explicit RacePlayer(Engine::Play& game) : game(game) {}

    Character& Player() const { return game.Get<Character>("/Player"); }
    Character& Enemy() const { return game.Get<Character>("/Enemy"); }
    HoopsFactory& Field() const { return game.Get<HoopsFactory>("/Field"); }
    FixedUpdateTimer& Timer() const { return game.Get<FixedUpdateTimer>("/Timer"); }
    int NextID() const { return Field().GetCurrentHoop(playersRow)->ID; }
    bool IsOn() const { return Timer().IsEnabled(); }
    void WaitForGo() {
        game.RunUntil([&] { return IsOn(); });
    }

    /// Those that are seen, from left to right.
    std::vector<Ref<InputButton>> Buttons() const {
        std::vector<Ref<InputButton>> shown;
        for (const auto& button : game["Tray"].GetAllBelow<InputButton>())
            if (button->IsShown()) shown.push_back(button);
        return shown;
    }
    /// Taps the button that shows this colour, and waits for the buttons to come to rest.
    void Choose(Engine::Hand& hand, int id) {
        for (const auto& button : Buttons()) {
            if (button->Get<Engine::Image>()->color != ColorData().GetColor(id)) continue;
            hand.Tap(*button->object);
            break;
        }
        game.Run(0.55);
    }
    /// Until the time is up; she thinks for `pause` seconds before each hoop.
    void PlayMatch(Engine::Hand hand, double pause) {
        WaitForGo();
        for (; IsOn(); game.Run(pause)) Choose(hand, NextID());
    }

private:
    Engine::Play& game;
};

/// The real scene, with its player.
class Race : public Engine::Play, public RacePlayer {
public:
    explicit Race(Engine::Opening opening = {})
        : Play(InHoops(std::move(opening))), RacePlayer(static_cast<Play&>(*this)) {}

private:
    static Engine::Opening InHoops(Engine::Opening opening) {
        opening.scene = "Hoops";
        opening.store.emplace_back(diamondsKey, 0);
        return opening;
    }
};

} // namespace Game::SportClub::Hoops::Scripts
