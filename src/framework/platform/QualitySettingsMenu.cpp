#include "framework/platform/QualitySettingsMenu.h"

#include "engine/device/Preferences.h"
#include "engine/device/Quality.h"

namespace KOZ {

namespace Quality = Engine::Quality;

COMPONENT(QualitySettingsMenu, Component, IncreaseLevel, DecreseLevel)

constexpr auto settingLevelPref = "QualitySettingsLevel";

static int HighestLevel() { return int(Quality::Names().size()) - 1; }

static int SavedLevel() {
    return Engine::Preferences::GetIntWithin(settingLevelPref, 0, HighestLevel())
        .value_or(Quality::Current());
}

void QualitySettingsMenu::Init() { Quality::Set(SavedLevel()); }

void QualitySettingsMenu::OnCreated() {
    if (const int saved = SavedLevel(); saved != Quality::Current()) Quality::Set(saved, false);
}

void QualitySettingsMenu::OnShown() { SetLevel(Quality::Current()); }
void QualitySettingsMenu::OnHidden() { Quality::Set(targetLevel); }

void QualitySettingsMenu::SetLevel(int level) {
    targetLevel = std::clamp(level, 0, HighestLevel());
    fillProgress->SetAnchors({{0, 0}, {float(targetLevel) / float(HighestLevel()), 1}});
    levelName->SetText(GetLevelName(targetLevel));
    Engine::Preferences::SetInt(settingLevelPref, targetLevel);
}

std::string QualitySettingsMenu::GetLevelName(int level) const { return Quality::Names().at(size_t(level)); }

void QualitySettingsMenu::IncreaseLevel() { SetLevel(targetLevel + 1); }
void QualitySettingsMenu::DecreseLevel() { SetLevel(targetLevel - 1); }

} // namespace KOZ
