#include "engine/scene/StartUp.h"
#include "framework/KOZSettings.h"
#include "framework/TweenInit.h"
#include "framework/debug/HiddenMenuToggles.h"
#include "framework/localization/LocalizationManager.h"
#include "framework/platform/AdsInterop.h"
#include "framework/platform/AnalyticsSinkLog.h"
#include "framework/platform/QualitySettingsMenu.h"
#include "framework/platform/RemoteConfig.h"
#include "framework/platform/Vibration.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/scenes/SleeplessSceneOffer.h"
#include "framework/services/PauseManager.h"
#include "framework/store/ApplicationInfo.h"
#include "framework/video/SplashMovie.h"

namespace KOZ {

COMPONENT_LIST(RegisterFrameworkParts, KOZSettingsData, PointerClickBase, PointerClickHandler, ControlHandler,
               ButtonClickHandler, ToggleButton, ServiceMessage, ServiceFade, AudioToggle, ButtonClickSound,
               LanguageTextKey, LangToggle, LangButton, SlidingPanel)
COMPONENT_LIST(RegisterPanels, WarningPanel, QuitMenu, KeyListener, ApplicationEventAgent, Alignment,
               SafeAreaAlignment, SafeAreaContainer, SmartAspectRatio, EndlessRotation)
COMPONENT_LIST(RegisterLinksAndDebug, QualitySettingsMenu, HiddenInformation, HiddenWindow, TestHelper)

} // namespace KOZ

namespace KOZ::SceneManagement {

COMPONENT_LIST(RegisterSceneParts, LoadProgress, LoadingIndicator, LoadingPercent, LoadingProgressRect,
               GoToSceneButton, SwitchBackToScene)

} // namespace KOZ::SceneManagement

namespace KOZ::Utility {

COMPONENT_LIST(RegisterGate, AccessGateWindow)

} // namespace KOZ::Utility

namespace KOZ::Video {

COMPONENT_LIST(RegisterVideoParts, VideoPlayback, VideoSurface)

} // namespace KOZ::Video

using Engine::StartUp;

void RegisterFramework() {
    KOZ::RegisterFrameworkParts();
    KOZ::RegisterPanels();
    KOZ::SceneManagement::RegisterSceneParts();
    KOZ::RegisterLinksAndDebug();
    KOZ::Utility::RegisterGate();
    KOZ::SceneLoader::RegisterOffer<KOZ::SceneManagement::SleeplessSceneOffer>();
    KOZ::Video::RegisterVideoParts();
    KOZ::RegisterHiddenMenuToggles();

    StartUp::BeforeFirstScene("settings",
                              &KOZ::KOZSettings::Init); // the first: it decides whether the others run
    StartUp::BeforeFirstScene("ads", &KOZ::AdsInterop::Init);
    StartUp::BeforeFirstScene("analytics", &KOZ::AnalyticsLog::AnalyticsSinkLog::Subscrbe);
    StartUp::BeforeFirstScene("shop", &KOZ::AppStore::ApplicationInfo::Reset);
    StartUp::BeforeFirstScene("remote settings", &KOZ::Services::RemoteConfig::Reset);

    StartUp::BeforeFirstScene("vibration", &KOZ::Vibration::Init);
    StartUp::BeforeFirstScene("quality", &KOZ::QualitySettingsMenu::Init);
    StartUp::BeforeFirstScene("language", &KOZ::LocalizationManager::Init);

    StartUp::BeforeFirstScene("scene changes", &KOZ::SceneLoader::Init);
    StartUp::BeforeFirstScene("scene loader", &KOZ::SceneLoaderBase::Reset);

    StartUp::AfterFirstScene("first scene", &KOZ::SceneLoaderBase::StaticAwake);
    StartUp::AfterFirstScene("texts", &KOZ::LocalizationManager::LoadTexts);
    StartUp::AfterFirstScene("pause", &KOZ::PauseManager::StaticAwake);
    StartUp::AfterFirstScene("tweens", &KOZ::Initialize::TweenInit::InitDefault);
    StartUp::AfterFirstScene("splash movie", &KOZ::SceneManagement::SplashMovie::Play);
}
