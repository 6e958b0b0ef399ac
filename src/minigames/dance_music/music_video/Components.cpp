/*
 * Registers the components of the music video, grouped by their part in it: stage, catalogue,
 * recording, panels and flow, with touches and moving apart. Each list stands inside the namespace
 * of its classes, so that short names find the right ones. That matters for ElementAction and
 * Frame, since Game::MusicVideo::Base has types with these names too.
 * RegisterMinigamesDanceMusicMusicVideo calls each list once.
 */
#include "engine/objects/Class.h"

namespace Game::MusicVideo {
namespace Actions {
COMPONENT_LIST(RegisterTouches, TouchElementAction)
}
COMPONENT_LIST(RegisterMoving, ElementMoving)
} // namespace Game::MusicVideo

namespace RurerEdar::MusicVideo {
// In the catalogue's list UIBase comes ahead of UIElement and UIDoll, which derive from it.
COMPONENT_LIST(RegisterStage, TimeScale, Spotlight, ElementAction, ElementAnimation, DollAnimator, DollAction,
               ElementsData, MusicVideoSounds, ElementsInScene)
COMPONENT_LIST(RegisterCatalogue, UIItem, UIBase, UIElement, UIDoll, Slot, DollSlot, CategoryToggle,
               CategoryTogglesController, ElementPanel)
COMPONENT_LIST(RegisterRecording, VideoSaveManager, TimeBase, RecordTimeManager, RecordingVideoController,
               PlayTimeManager, PlayVideoController, PlaySavedVideo)
COMPONENT_LIST(RegisterMakerPanels, AnimateButton, AnimatePanel, Frame, PhotoFrameController, VideoClipUI,
               VideoStoriesPanel)
COMPONENT_LIST(RegisterFlow, CamerasManager, UIButtonsManager, MusicVideoTutorial, MakerHints,
               MusicVideoController)
} // namespace RurerEdar::MusicVideo

void RegisterMinigamesDanceMusicMusicVideo() {
    Game::MusicVideo::Actions::RegisterTouches();
    Game::MusicVideo::RegisterMoving();
    RurerEdar::MusicVideo::RegisterStage();
    RurerEdar::MusicVideo::RegisterCatalogue();
    RurerEdar::MusicVideo::RegisterRecording();
    RurerEdar::MusicVideo::RegisterMakerPanels();
    RurerEdar::MusicVideo::RegisterFlow();
}
