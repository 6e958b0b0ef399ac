#pragma once

#include "foundation/widgets/OneWish.h"
#include "framework/scenes/Scenes.h"

namespace Game::MiniGames {

/// The way out of a game. Its button and the back key both raise `onBack`, which the template
/// "MiniGame/Frame" binds to `Leave`. A game that saves or asks first binds its own operation there instead.
class GameExit : public Component {
public:
    Event<> onBack;

    /// What button and key do. Nothing while scenes change, nor for who taps on: where the first tap leads
    /// back to the game's first page, the next one would leave the game.
    void Back();
    /// Goes to `Destination`.
    void Leave();
    /// `scene`; without one the club that the doll came from, and without that the map.
    KOZ::Scenes Destination() const;

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void OnKey(int key);

    KOZ::Scenes scene = KOZ::Scenes::None;
    FIELDS(scene, onBack)

    Scripts::Components::OneWish wish; ///< of two fingers at once
    int served = 0;                    ///< the series of taps that was followed last
};

} // namespace Game::MiniGames
