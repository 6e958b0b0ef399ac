#pragma once

#include "engine/Engine.h"

namespace Location {

/// A doll who has come through the entrance of a game that is not there yet. She waves, and after a while
/// they go back to her club.
class ComingSoon : public Component {
public:
    void GoBack(); ///< once

protected:
    void OnStarted() override;

private:
    void Wave();

    float stay = 9; ///< s
    bool isLeaving = false;
    FIELDS(stay)
};

} // namespace Location
