#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// Sees to it that there are dolls in view after each pull at the picture: one there stops, and some come
/// walking. Those go first with whom the player had most to do.
class VisibleOnCameraController : public Component {
protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnFixEnd();

    int minCountVisibleDolls = 3;
    float yMIN = -5, yMAX = -3; ///< where they walk to
    FIELDS(minCountVisibleDolls, yMIN, yMAX)

    std::vector<Ref<PersonageController>> dolls;
    Connections links;
};

} // namespace Location
