#include "engine/sound/SoundFolder.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/Sounding.h"

namespace Engine {

COMPONENT_LIST(RegisterSoundComponents, SoundSource, SoundListener)

void RegisterSounds() {
    RegisterSoundComponents();
    Resources::AddKind<SoundClip>({SoundFolder::Make, SoundFolder::List, SoundFolder::ExactPath});
    World::onInput.Add(&Sounding::MoveOn);
    World::onDraw.Add(&Sounding::Play);
    World::onPaused.Add(&SoundOutput::Suspend);
    World::onQuit.Add(&Sounding::Clear);
}

} // namespace Engine
