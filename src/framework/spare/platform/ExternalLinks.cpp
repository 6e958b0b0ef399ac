#include "framework/spare/platform/ExternalLinks.h"

#include "engine/device/Device.h"
#include "framework/KOZSettings.h"

namespace KOZ {

COMPONENT(OpenURL, PointerClickBase)
COMPONENT(OpenPolicyURL, PointerClickBase)
COMPONENT(ExternalLinkComponent, Component)

constexpr int beneathAll = -100; // of the ordered views

static bool IsIOS() { return Engine::Device::About().platform == Engine::Device::Platform::IOS; }

void OpenURL::Click() { Engine::Device::OpenUrl(IsIOS() && !overrideForIOS.empty() ? overrideForIOS : URL); }

const std::string& OpenPolicyURL::GetURL() const {
    const KOZSettingsData& settings = KOZSettings::Settings();
    if (openTermsOfUse) return IsIOS() ? settings.ios_terms_url : settings.android_terms_url;
    return IsIOS() ? settings.ios_policy_url : settings.android_policy_url;
}

void OpenPolicyURL::OnStarted() {
    if (GetURL().empty()) object->SetActive(false);
}

void OpenPolicyURL::Click() { Engine::Device::OpenUrl(GetURL()); }

void ExternalLinkComponent::OnShown() { OrderedViewsManager::AddView(this, is_static ? beneathAll : 0); }

void ExternalLinkComponent::OnVisibilityChanged(bool visible) {
    (visible ? OnExternalLinkShow : OnExternalLinkHide).Raise();
}

} // namespace KOZ
