#include "framework/KOZSettings.h"

#include "framework/AwakeStatic.h"

namespace KOZ {

SETTINGS(KOZSettingsData, SettingsAsset)

static Ref<KOZSettingsData> settings;

const KOZSettingsData& KOZSettings::Settings() {
    if (!settings) Init();
    return *settings;
}

void KOZSettings::Init() {
    settings = Resources::Load<KOZSettingsData>("ProjectSettings");
    if (!settings) {
        settings = new KOZSettingsData;
        Resources::Adopt(*settings);
    }
    AwakeStatic::enabled = settings->static_awake_initialization;
}

} // namespace KOZ
