/*
 * Holds the enabled kinds of ads, whether one covers the screen and whether sounds are muted, and
 * raises an event through the setters. Init loads the remembered choice; later changes pass
 * through SetEnabledAds, which limits, saves and announces them.
 */
#include "framework/platform/AdsInterop.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ::ADS::Core {

namespace Preferences = Engine::Preferences;

constexpr auto enabledKey = "typesadsavailable";
constexpr auto olderKey = "AdmobDisabled"; ///< 1: no ads; read until the player chooses anew

static AdTypeFlags enabledAds = AdTypeFlags::Everything;
static bool isFullscreenAdVisible = false, muteSounds = false;

void AdsInterop::Init() {
    // With nothing enabled, InitAndGetAd takes the choice over directly, without saving or
    // announcing it.
    enabledAds = AdTypeFlags::None;
    isFullscreenAdVisible = muteSounds = false;
    InitAndGetAd(AdTypeFlags::Everything);
}

static AdTypeFlags WantedOf(AdTypeFlags supported) {
    // A saved choice counts only as none or some: a saved 6 with 31 supported gives 31. The older
    // key is asked when nothing is saved here.
    if (const std::optional<int> saved = Preferences::GetIntWithin(enabledKey, INT_MIN))
        return saved == 0 ? AdTypeFlags::None : supported;
    if (Preferences::GetIntWithin(olderKey, INT_MIN).value_or(0) != 0) return AdTypeFlags::None;
    return enabledAds == AdTypeFlags::None ? supported : enabledAds;
}

AdTypeFlags AdsInterop::InitAndGetAd(AdTypeFlags supported) {
    supportedAds = supported;
    if (enabledAds == AdTypeFlags::None)
        enabledAds = WantedOf(supported); // nobody has been told of any yet
    else
        SetEnabledAds(WantedOf(supported));
    return enabledAds;
}

AdTypeFlags AdsInterop::EnabledAds() { return enabledAds; }

void AdsInterop::SetEnabledAds(AdTypeFlags kinds) {
    // Unsupported kinds are cut off before comparing: 7 asked with 5 supported gives 5, and if 5
    // is enabled already nothing is saved or announced.
    kinds = AdTypeFlags(int(kinds) & int(supportedAds));
    if (kinds == enabledAds) return;
    // Set before the event, so that listeners who ask EnabledAds get the new kinds.
    enabledAds = kinds;
    Preferences::SetInt(enabledKey, int(kinds));
    Preferences::Delete(olderKey);
    NextFrameCall::SavePrefs();
    OnEnabledAdsChanged.Invoke(kinds);
}

bool AdsInterop::AllowAdditionalAd() { return enabledAds != AdTypeFlags::None && Engine::Device::IsMobile(); }

bool AdsInterop::IsFullscreenAdVisible() { return isFullscreenAdVisible; }

void AdsInterop::SetFullscreenAdVisible(bool visible) {
    isFullscreenAdVisible = visible;
    // Repeats are passed on; OrderedViewsManager ignores one that doesn't change its own flag.
    OnFullscreenAdVisibilityChanged.Invoke(visible);
}

bool AdsInterop::MuteSounds() { return muteSounds; }

void AdsInterop::SetMuteSounds(bool mute) {
    if (std::exchange(muteSounds, mute) != mute) OnMuteSoundsChanged.Invoke(mute);
}

} // namespace KOZ::ADS::Core
