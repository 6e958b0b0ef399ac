#include "minigames/dance_music/instruments/piano/PlayButton.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

COMPONENT(PlayButton, Component, Button_OnClick)

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
