#include "engine/sound/SoundOutput.h"

#include "engine/home/Speakers.h"
#include "engine/sound/Voice.h"

#include <AL/alc.h>
#include <AL/alext.h>

namespace Engine {

namespace {

constexpr double searchPause = 3; // s

ALCdevice* device = nullptr;
ALCcontext* context = nullptr;
bool wantsSpeakers = false;
double unsearched = 0; // s since they were looked for
std::vector<float>* record = nullptr;
double unrecorded = 0; // frames; their fraction is kept for the next time

bool Begin(const ALCint* wishes) {
    context = alcCreateContext(device, wishes);
    if (context && alcMakeContextCurrent(context)) return true;
    SoundOutput::Close();
    return false;
}

} // namespace

bool SoundOutput::Open() {
    Speakers::Prepare();
    if (FindSpeakers()) return true;
    Log::Warning("no speakers found: the game plays without sound until there are some");
    return false;
}

bool SoundOutput::FindSpeakers() {
    Close();
    device = alcOpenDevice(nullptr);
    const bool isFound = device && Begin(Speakers::wishes);
    wantsSpeakers = true;
    unsearched = 0;
    return isFound;
}

void SoundOutput::Record(std::vector<float>& heard) {
    Close();
    device = Speakers::OpenRecorder();
    const ALCint wishes[] = {ALC_FORMAT_CHANNELS_SOFT,
                             ALC_STEREO_SOFT,
                             ALC_FORMAT_TYPE_SOFT,
                             ALC_FLOAT_SOFT,
                             ALC_FREQUENCY,
                             recordRate,
                             0};
    if (!device || !Begin(wishes)) throw std::runtime_error("the sound library can't record");
    record = &heard;
    unrecorded = 0;
}

void SoundOutput::Close() {
    Voice::LoseAll();
    alcMakeContextCurrent(nullptr);
    if (context) Speakers::Close(*context);
    if (device) alcCloseDevice(device);
    context = nullptr;
    device = nullptr;
    record = nullptr;
    wantsSpeakers = false;
}

bool SoundOutput::IsOpen() { return context != nullptr; }
bool SoundOutput::IsHeard() { return context && Speakers::AreOn(); }

void SoundOutput::Suspend(bool on) {
    if (context && !record) Speakers::Pause(*device, on);
}

void SoundOutput::Advance(double seconds) {
    if (record) {
        unrecorded += seconds * recordRate;
        size_t frames = size_t(unrecorded + 1e-6), before = record->size();
        unrecorded -= double(frames);
        record->resize(before + 2 * frames);
        Speakers::Record(*device, record->data() + before, int(frames));
    } else if (wantsSpeakers) {
        KeepSpeakers(seconds); // also without time, as after the background: loops would end with lost ones
    }
}

void SoundOutput::KeepSpeakers(double seconds) {
    if (context) {
        ALCint connected = 1;
        alcGetIntegerv(device, ALC_CONNECTED, 1, &connected);
        if (!connected) Open();
    } else if ((unsearched += seconds) >= searchPause) {
        FindSpeakers();
    }
}

} // namespace Engine
