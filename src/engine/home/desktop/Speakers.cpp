#include "engine/home/Speakers.h"

#include "engine/device/Files.h"

#include <AL/al.h>
#include <AL/alc.h>
#define AL_ALEXT_PROTOTYPES
#include <AL/alext.h>

#include <cstdlib>
#include <dlfcn.h>

namespace Engine {

static void Ignore(const char*, int, const char*, int, const char*, ...) {}

/// Without a sound card the libraries below would fill the screen; our own line says it all.
void Speakers::Prepare() {
    setenv("ALSOFT_LOGLEVEL", "0", 0);
    setenv("ALSOFT_CONF", (Folders::Shipped() / "sounds/openal.conf").c_str(), 0);
    void* alsa = dlopen("libasound.so.2", RTLD_NOW);
    using SetHandler = int (*)(
        void (*)(const char* file, int line, const char* function, int error, const char* format, ...));
    if (auto set = alsa ? SetHandler(dlsym(alsa, "snd_lib_error_set_handler")) : nullptr) set(Ignore);
}

const ALCint* const Speakers::wishes = nullptr;

void Speakers::Pause(ALCdevice& device, bool on) {
    on ? alcDevicePauseSOFT(&device) : alcDeviceResumeSOFT(&device);
}

bool Speakers::AreOn() { return true; }
void Speakers::Close(ALCcontext& context) { alcDestroyContext(&context); }

ALCdevice* Speakers::OpenRecorder() { return alcLoopbackOpenDeviceSOFT(nullptr); }
void Speakers::Record(ALCdevice& device, float* pairs, int count) {
    alcRenderSamplesSOFT(&device, pairs, count);
}

void Speakers::Start(std::span<const unsigned> sources) {
    alSourcePlayv(ALsizei(sources.size()), sources.data());
}
void Speakers::Pause(std::span<const unsigned> sources) {
    alSourcePausev(ALsizei(sources.size()), sources.data());
}

} // namespace Engine
