#include "engine/scene/StartUp.h"
#include "framework/KOZSettings.h"
#include "framework/TweenInit.h"
#include "framework/platform/AdsInterop.h"
#include "framework/platform/AnalyticsSinkLog.h"

namespace KOZ {

COMPONENT_LIST(RegisterFrameworkParts, KOZSettingsData, PointerClickBase, PointerClickHandler, ControlHandler,
               ButtonClickHandler, ToggleButton, DestroyWithDelay)

} // namespace KOZ

using Engine::StartUp;

void RegisterFramework() {
    KOZ::RegisterFrameworkParts();

    StartUp::BeforeFirstScene("settings",
                              &KOZ::KOZSettings::Init); // the first: it decides whether the others run
    StartUp::BeforeFirstScene("ads", &KOZ::AdsInterop::Init);
    StartUp::BeforeFirstScene("analytics", &KOZ::AnalyticsLog::AnalyticsSinkLog::Subscrbe);

    StartUp::AfterFirstScene("tweens", &KOZ::Initialize::TweenInit::InitDefault);
}
