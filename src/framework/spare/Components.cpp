#include "engine/objects/Class.h"

namespace KOZ {
COMPONENT_LIST(RegisterSpare, DestroyWithDelay, NoInternetPlug, CanvasBlocker, DialoguePanel, SettingsPanel,
               PausePanel, PauseButton, PauseToggleButton, OrderedSceneObject, OrientationMonitor, OpenURL,
               OpenPolicyURL, ExternalLinkComponent, UpdateAppButton, LanguageText)
}
namespace KOZ::Utility {
COMPONENT_LIST(RegisterSpare, ObsoletedTemplateComponent)
}
namespace KOZ::Video {
COMPONENT_LIST(RegisterSpare, PlayVideoButton, DownloadAndCacheVideos)
}
namespace DevOverlay::UI {
COMPONENT_LIST(RegisterSpare, MemoryProfilerView)
}

/// What the game doesn't use yet.
void RegisterFrameworkSpare() {
    KOZ::RegisterSpare();
    KOZ::Utility::RegisterSpare();
    KOZ::Video::RegisterSpare();
    DevOverlay::UI::RegisterSpare();
}
