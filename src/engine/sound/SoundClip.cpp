#include "engine/sound/SoundClip.h"

#include "engine/sound/Voice.h"

namespace Engine {

constexpr float brokenLength = 1; // s; whoever waits for the end of a broken sound goes on soon

SoundClip::~SoundClip() { Voice::Forget(*this); }

std::optional<SoundFile> SoundClip::Open() const {
    if (broken) return std::nullopt;
    try {
        return SoundFile(file);
    } catch (const std::exception& problem) {
        Log::Error(Text(file, ": this sound can't be played: ", problem.what()));
        broken = true;
        return std::nullopt;
    }
}

float SoundClip::Length() const {
    if (length > 0) return length;
    std::optional<SoundFile> sound = Open();
    return length = sound ? float(double(sound->Frames()) / sound->Rate()) : brokenLength;
}

} // namespace Engine
