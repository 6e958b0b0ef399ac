#pragma once

#include "minigames/drawing_art/colours_in_order/grid/FieldController.h"

namespace ColorsInOrder {

/// Begins the grid game: shows the solved picture for a while, then mixes it.
class FieldShower : public Component {
public:
    void ShowField();

protected:
    void OnCreated() override { ShowField(); }

private:
    void Mix();

    Ref<Transform> fieldTransform;
    Ref<FieldController> fieldController;
    Ref<Game::Tutorial::IdleHint> hint; ///< swaps a tile that is astray; off until they are mixed
    FIELDS(fieldTransform, fieldController, hint)
};

} // namespace ColorsInOrder
