#pragma once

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
    int reward = 0; ///< diamonds
    FIELDS(gameStateController, reward)

    bool isPaid = false;
};

} // namespace ColorsInOrder
