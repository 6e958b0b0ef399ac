#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Whether the shop has a newer version. The game does not ask, so it never knows of one.
class CheckVersionModule {
public:
    static bool IsAvailableUpdateApp() { return false; }
};

/// Its object is there only when there is an update.
class UpdateAppButton : public Component {
public:
    void OnCreated() override;
};

} // namespace KOZ
