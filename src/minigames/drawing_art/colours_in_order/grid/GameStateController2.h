#pragma once

#include "minigames/drawing_art/colours_in_order/IGameStateAnnonciator.h"
#include "minigames/drawing_art/colours_in_order/grid/FieldController.h"

namespace ColorsInOrder {

/// The grid game is finished when its field is complete. It never tells of its start.
class GameStateController2 : public Component, public IGameStateAnnonciator {
protected:
    void OnStarted() override;

private:
    Ref<FieldController> fieldController;
    FIELDS(fieldController)
};

} // namespace ColorsInOrder
