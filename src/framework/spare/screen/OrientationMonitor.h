#pragma once

#include "framework/SafeEvent.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// Notices when the player turns the device between upright and sideways.
class OrientationMonitor : public AgentObject<OrientationMonitor> {
public:
    /// Ignored where the picture can't turn.
    static void Add(Callback<> changed);
    static void Remove(const Callback<>& changed) { OnOrientationChanged.Remove(changed); }
    static bool IsLandscape() { return CheckLandscapeOrientation(); }
    static bool CheckLandscapeOrientation();

    void OnFrame() override;

protected:
    void OnCreated() override;

private:
    static inline SafeEvent<> OnOrientationChanged;
    bool landscape = true;
};

} // namespace KOZ
