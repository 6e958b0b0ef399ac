#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/colours_in_order/IGameStateAnnonciator.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottlesLiningUpController.h"

namespace ColorsInOrder {

/// The bottles game is finished when all its shelves are in order.
class GameStateController : public Component, public IGameStateAnnonciator {
public:
    Event<int> bottlesOrdered; ///< how many shelves are done; not for the last one

    /// A bottle that is tapped only hops.
    void TapInVain() { hint->CountVainTry(); }

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    void OnBottlesOrdered();

    std::vector<Ref<BottlesLiningUpController>> bottlesLinigUpControllers;
    Ref<Game::Tutorial::IdleHint> hint; ///< drags a bottle of the shelf that is in view
    FIELDS(bottlesLinigUpControllers, hint)

    int orderedLinestCounter = 0;
};

} // namespace ColorsInOrder
