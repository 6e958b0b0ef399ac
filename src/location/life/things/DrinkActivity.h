#pragma once

#include "location/core/MovableActivity.h"

namespace Location {

class DistanceSoundVolumeController;

/// A drink. While a doll drinks it, it is seen in her hand as a prop; then it is back in its place.
class DrinkActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;

    FIELDS(distanceSoundVolumeController)

protected:
    void PlayStartDragSound() override;
    void PlayEndDragSound() override;

private:
    void Show(bool show);
    void Sound(bool on);
    bool IsGlass() const;

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< may be none
};

} // namespace Location
