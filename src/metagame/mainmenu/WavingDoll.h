#pragma once

#include "metagame/mainmenu/Toy.h"

namespace Game::MainMenu {

/// A doll that stands about, greets by herself once, and answers each tap with another move.
class WavingDoll : public Toy {
public:
    std::vector<std::string> wears; ///< skins, as in content/dolls/masters.json
    std::string idle = "idle_1";
    std::vector<std::string> answers{"welcome_1", "joy_1", "welcome_2"}; ///< in turn
    float greetsAfter = 1;                                               ///< s

    void OnPointerDown(Engine::PointerEvent& event) override;

    void OnStarted() override;

    FIELDS(wears, idle, answers, greetsAfter)

private:
    void Answer();

    size_t next = 0;
};

} // namespace Game::MainMenu
