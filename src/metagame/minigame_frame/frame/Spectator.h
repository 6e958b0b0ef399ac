#pragma once

#include "engine/input/Pointer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::MiniGames {

/// A doll who watches a game, like the template "MiniGame/Doll". With a collider, as in "MiniGame/Spectator",
/// she is glad of a tap too.
class Spectator : public Component, public Engine::IPointerDown {
public:
    void OnPointerDown(Engine::PointerEvent& event) override;
    /// Unless she is at it already.
    void Cheer();
    /// Does these moves once, one after the other, and drops what she is at.
    void Join(const std::vector<std::string>& moves);
    void OnStarted() override;

private:
    Steps CheerOnce();

    Running joy;
    /// The first, or the last when the first is the player's doll. None: the player's doll herself.
    std::vector<Contestant::Character> masters;
    std::string watching = "idle_1", cheering = "joy_2"; ///< moves
    std::vector<std::string> props;                      ///< skins of what she holds or wears besides
    FIELDS(masters, watching, cheering, props)
};

} // namespace Game::MiniGames
