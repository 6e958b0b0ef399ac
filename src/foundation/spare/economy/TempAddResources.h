#pragma once

#include "engine/Engine.h"

namespace GameResources {

/// For trying out what is for sale: gives 1,000 diamonds each time its scene starts.
class TempAddResources : public Component {
protected:
    void OnStarted() override;
};

} // namespace GameResources
