/*
 * Registers the components for the instruments in groups. Each list stands in the namespace of its
 * classes and makes a function there, and the one function at the end, at global scope, calls them
 * all.
 */
#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterPianoGlow, GlowingPianoKeys)

namespace Game::RurerEdar::Music_Instruments::Scripts {
COMPONENT_LIST(RegisterShared, PlayParticleCommand, SceneContext, ParticlesCaller,
               ParticlesCallerAtPositionByPointer, BackgroundMusicButton, VolumeFader,
               ChangeSpriteRendererColorSelectable, DoScaleSelectable, SpriteRendererPatternAnimation,
               LineRendererSlider, Listener, Roll)
COMPONENT_LIST(RegisterInstruments, NoteSheet, ToneIdentifier, PianoKeyAnimation, PianoUI, PianoSceneLogic,
               PianoSceneInitializer, GuitarChordSwitch, GuitarChordsController, GuitarString,
               GuitarStringView, GuitarEqualizer, GuitarEqualizerCaller, TrumpetPipe, TrumpetButton)

namespace MusicTaskModule {
COMPONENT_LIST(RegisterTask, PlayableInput, PianoPlayableInput, MusicTask, Playback, PlayButton)
}
namespace MelodySelect {
COMPONENT_LIST(RegisterList, NoteSheetSelectButton, ScrollMark)
}
namespace InstrumentsSceneSwitch {
// Class and namespace share a name here; inside the namespace the short name finds the class.
COMPONENT_LIST(RegisterRow, InstrumentButton, InstrumentsSceneSwitch)
}
} // namespace Game::RurerEdar::Music_Instruments::Scripts

void RegisterMinigamesDanceMusicInstruments() {
    using namespace Game::RurerEdar::Music_Instruments::Scripts;
    // This list stands at global scope. The next two are found through the using directive, while
    // the last three still need their inner namespace before the name.
    RegisterPianoGlow();
    RegisterShared();
    RegisterInstruments();
    MusicTaskModule::RegisterTask();
    MelodySelect::RegisterList();
    InstrumentsSceneSwitch::RegisterRow();
}
