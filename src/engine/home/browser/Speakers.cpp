#include "engine/home/Speakers.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <emscripten.h>

namespace Engine {

void Speakers::Prepare() {
    EM_ASM({ Speakers.prepare(); });
}

/// That of most files, which need no conversion then.
static constexpr ALCint ownRate[] = {ALC_FREQUENCY, 44'100, 0};
const ALCint* const Speakers::wishes = ownRate;

/// These two must be asked for by name.
void Speakers::Pause(ALCdevice& device, bool on) {
    using Switch = void (*)(ALCdevice*);
    const auto change = Switch(alcGetProcAddress(&device, on ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT"));
    if (change) change(&device);
    if (!on) EM_ASM({ Speakers.expect(); });
}

bool Speakers::AreOn() {
    return EM_ASM_INT({ return Speakers.areOn(); });
}

void Speakers::Close(ALCcontext& context) {
    EM_ASM({ Speakers.close($0); }, &context);
    alcDestroyContext(&context);
}

ALCdevice* Speakers::OpenRecorder() { return nullptr; }
void Speakers::Record(ALCdevice&, float*, int) {}

void Speakers::Start(std::span<const unsigned> sources) {
    EM_ASM({ Speakers.start(HEAPU32.subarray($0 >> 2, ($0 >> 2) + $1)); }, sources.data(), sources.size());
}
void Speakers::Pause(std::span<const unsigned> sources) {
    for (unsigned source : sources) alSourcePause(source);
}

} // namespace Engine
