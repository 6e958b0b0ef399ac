#pragma once

#include "Hand.h"
#include "engine/device/Preferences.h"
#include "minigames/sport/hoops/match/GameProcess.h"

namespace Game::SportClub::Hoops::Scripts {

/// The real scene, and a player who looks at its colours and taps.
class Race : public Engine::Play {
public:
    static constexpr auto diamondsKey = "ResourceCount-Diamonds";

    explicit Race(Engine::Opening opening = {}) : Play(InHoops(std::move(opening))) {}

    Character& Player() const { return Get<Character>("/Player"); }
    Character& Enemy() const { return Get<Character>("/Enemy"); }
    HoopsFactory& Field() const { return Get<HoopsFactory>("/Field"); }
    FixedUpdateTimer& Timer() const { return Get<FixedUpdateTimer>("/Timer"); }
    int Diamonds() const { return Engine::Preferences::GetInt(diamondsKey); }
    int NextID() const { return Field().GetCurrentHoop(playersRow)->ID; }
    bool IsOn() const { return Timer().IsEnabled(); }
    void WaitForGo() {
        RunUntil([&] { return IsOn(); });
    }

    /// Those that are seen, from left to right.
    std::vector<Ref<InputButton>> Buttons() const {
        std::vector<Ref<InputButton>> shown;
        for (const auto& button : (*this)["Tray"].GetAllBelow<InputButton>())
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
        Run(0.55);
    }
    /// Until the time is up; she thinks for `pause` seconds before each hoop.
    void PlayMatch(Engine::Hand hand, double pause) {
        WaitForGo();
        for (; IsOn(); Run(pause)) Choose(hand, NextID());
    }

private:
    static Engine::Opening InHoops(Engine::Opening opening) {
        opening.scene = "Hoops";
        opening.store.emplace_back(diamondsKey, 0);
        return opening;
    }
};

} // namespace Game::SportClub::Hoops::Scripts
