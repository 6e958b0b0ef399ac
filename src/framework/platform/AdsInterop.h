#pragma once

#include "framework/SafeEvent.h"

namespace KOZ::ADS {

enum class AdTypeFlags {
    None = 0,
    Small = 1,
    Interstitial = 2,
    Rewarded = 4,
    Native = 8,
    MediumRectangle = 16,
    Everything = 31
};

namespace Core {

/// Where the game and a service that shows ads would meet. The game has no such service; whoever adds one
/// says here when an ad covers the screen, and asks which kinds are wanted and whether they may be heard.
class AdsInterop {
public:
    static constexpr AdTypeFlags minimumAds = AdTypeFlags::None;
    /// No others can be enabled.
    static inline AdTypeFlags supportedAds = AdTypeFlags::Everything;

    /// Start-up: all kinds are supported.
    static void Init();
    /// Sets the supported kinds, and enables and gives what was remembered. Some kinds chosen come back as
    /// all.
    static AdTypeFlags InitAndGetAd(AdTypeFlags supported);

    static AdTypeFlags EnabledAds();
    /// Remembered for the next start.
    static void SetEnabledAds(AdTypeFlags kinds);
    /// Whether ads can be shown at all here.
    static bool AllowAdditionalAd();

    static bool IsFullscreenAdVisible();
    static void SetFullscreenAdVisible(bool visible);
    static bool MuteSounds();
    static void SetMuteSounds(bool mute);

    static inline SafeEvent<AdTypeFlags> OnEnabledAdsChanged;
    static inline SafeEvent<bool> OnFullscreenAdVisibilityChanged; ///< also when it is said again
    static inline SafeEvent<bool> OnMuteSoundsChanged;
};

} // namespace Core
} // namespace KOZ::ADS

namespace KOZ {
using ADS::Core::AdsInterop;
}
