#include "framework/spare/platform/NoInternetPlug.h"

#include "engine/device/Device.h"
#include "framework/KOZSettings.h"

namespace KOZ {
using Utility::NoInternetPlug;
COMPONENT(NoInternetPlug, Component)
} // namespace KOZ

namespace KOZ::Utility {

constexpr float betweenLooks = 1; // s

void NoInternetPlug::OnShown() {
    if (forAssetBundlesOnly && !KOZSettings::AllowedAssetBundles()) return;
    Refresh();
    CallEvery(betweenLooks, betweenLooks, &NoInternetPlug::Refresh);
}

void NoInternetPlug::Refresh() {
    if (plug) plug->SetActive(Engine::Device::Internet() == Engine::Device::Reachability::NotReachable);
}

} // namespace KOZ::Utility
