#include "minigames/dance_music/instruments/piano/NoteSheet.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

SETTINGS(NoteSheet, SettingsAsset)
COMPONENT(ToneIdentifier, Component)

} // namespace Game::RurerEdar::Music_Instruments::Scripts
