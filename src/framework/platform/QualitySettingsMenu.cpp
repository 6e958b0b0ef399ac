#include "framework/platform/QualitySettingsMenu.h"

#include "engine/device/Preferences.h"
#include "engine/device/Quality.h"

namespace KOZ {

namespace Quality = Engine::Quality;

COMPONENT(QualitySettingsMenu, Component, IncreaseLevel, DecreseLevel)

constexpr auto settingLevelPref = "QualitySettingsLevel";

static int HighestLevel() { return int(Quality::Names().size()) - 1; }

void QualitySettingsMenu::OnCreated() {
    const int saved = Engine::Preferences::GetInt(settingLevelPref, Quality::Current());
    if (saved != Quality::Current()) Quality::Set(saved, false);
}

void QualitySettingsMenu::OnShown() { SetLevel(Quality::Current()); }
void QualitySettingsMenu::OnHidden() { Quality::Set(targetLevel); }

void QualitySettingsMenu::SetLevel(int level) {
    targetLevel = level;
    fillProgress->SetAnchors({{0, 0}, {float(level) / float(HighestLevel()), 1}});
    levelName->SetText(Quality::Names()[size_t(level)]);
    Engine::Preferences::SetInt(settingLevelPref, level);
}

void QualitySettingsMenu::IncreaseLevel() {
    if (targetLevel < HighestLevel()) SetLevel(targetLevel + 1);
}
void QualitySettingsMenu::DecreseLevel() {
    if (targetLevel > 0) SetLevel(targetLevel - 1);
}

} // namespace KOZ
