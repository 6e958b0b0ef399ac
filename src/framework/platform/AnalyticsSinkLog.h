#pragma once

#include "framework/platform/AnalyticsManager.h"

namespace KOZ::AnalyticsLog {

/// Hands the game's events on to the phone's own counting of events.
class AnalyticsSinkLog {
public:
    using Parameters = AnalyticsManager::Fields;

    /// Start-up.
    static void Subscrbe();

    /// What takes the events. A phone's own program puts its service here; without one they go into the log.
    static std::function<void(const std::string& event, const Parameters& parameters)> send;
    /// What that service has to heed. On iOS it may neither follow the player nor tell of the device.
    static inline bool limitUserTracking = false, deviceStatsEnabled = true;
};

} // namespace KOZ::AnalyticsLog
