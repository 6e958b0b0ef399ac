#pragma once

#include "engine/Engine.h"

/// Keeps a row of objects evenly apart, without physics.
class Tail : public Component {
public:
    /// Puts each at its distance from where the one before it stood until now; so a move of the head takes
    /// several calls to reach the end.
    void UpdateTail();

    FIELDS(tailDistance, tailObjects)

private:
    float tailDistance = 1;
    std::vector<Ref<Transform>> tailObjects; ///< the head first
};
