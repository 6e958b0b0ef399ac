#include "framework/platform/InAppReview.h"

#include "engine/device/Device.h"
#include "framework/platform/ConstSettings.h"

namespace KOZ::Services {

void InAppReview::OpenBrowser() {
    const std::string page = ConstSettings::GetApplicationMarketURL();
    if (!page.empty()) Engine::Device::OpenUrl(page);
}

} // namespace KOZ::Services
