#pragma once

#include "engine/draw/Sprite.h"
#include "minigames/drawing_art/colours_in_order/IGameStateAnnonciator.h"

namespace ColorsInOrder {

/// Ends either game with the win panel.
class FinalSceneController : public Component {
public:
    /// Once. A scene binds it to the moment at which the result stands, so that leaving during the last
    /// effects costs nothing.
    void Pay();
    void OnGameFinished();

protected:
    void OnCreated() override;

private:
    void ShowPanel();

    Ref<IGameStateAnnonciator> gameStateController;
    int reward = 0;           ///< diamonds
    Ref<Engine::Sprite> sign; ///< on the panel's medal; none: the tiles
    FIELDS(gameStateController, reward, sign)

    bool isPaid = false;
};

} // namespace ColorsInOrder
