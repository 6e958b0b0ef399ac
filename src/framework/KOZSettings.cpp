#include "framework/KOZSettings.h"

#include "engine/device/Device.h"
#include "framework/AwakeStatic.h"
#include "framework/Utils.h"
#include "framework/platform/ConstSettings.h"

namespace KOZ {

SETTINGS(KOZSettingsData, SettingsAsset)

static Ref<KOZSettingsData> settings;

const KOZSettingsData& KOZSettings::Settings() {
    if (!settings) Init();
    return *settings;
}

void KOZSettings::Init() {
    settings = Resources::Load<KOZSettingsData>("ProjectSettings");
    if (!settings) settings = Utils::CreateScriptableAsset<KOZSettingsData>();
    AwakeStatic::enabled = settings->static_awake_initialization;
}

std::uint32_t KOZSettingsData::AssetsVersion() const {
    if (custom_global_assets_version == noVersion) return 1;
    if (custom_global_assets_version != 0) return custom_global_assets_version;
    return ConstSettings::GetVersionNumber(Engine::Device::About().applicationVersion);
}
std::string KOZSettingsData::AssetsVersionFolder() const {
    return custom_global_assets_version == noVersion ? "" : Text(AssetsVersion());
}

} // namespace KOZ
