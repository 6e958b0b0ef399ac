#pragma once

#include <AL/alc.h>
#include <span>

/// What not every OpenAL can do, or needs.
namespace Engine::Speakers {

/// Before the first device is opened.
void Prepare();
/// How a device is to be used; none as it likes.
extern const ALCint* const wishes;
void Pause(ALCdevice& device, bool on);
/// Whether what plays now comes out. A browser lets no sound out before the player has touched the page, and
/// the positions of all that plays stand still then.
bool AreOn();
/// Nothing that it plays is heard any more.
void Close(ALCcontext& context);
/// None where nothing can be recorded: a device whose sound goes to `Record`, in stereo.
ALCdevice* OpenRecorder();
void Record(ALCdevice& device, float* pairs, int count);

/// Exactly together.
void Start(std::span<const unsigned> sources);
void Pause(std::span<const unsigned> sources);

} // namespace Engine::Speakers
