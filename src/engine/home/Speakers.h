#pragma once

#include <AL/alc.h>
#include <span>

/// What not every OpenAL can do, or needs.
namespace Engine::Speakers {

/// Before the first device is opened.
void Prepare();
void Pause(ALCdevice& device, bool on);
/// None where nothing can be recorded: a device whose sound goes to `Record`, in stereo.
ALCdevice* OpenRecorder();
void Record(ALCdevice& device, float* pairs, int count);

/// Exactly together.
void Start(std::span<const unsigned> sources);
void Pause(std::span<const unsigned> sources);

} // namespace Engine::Speakers
