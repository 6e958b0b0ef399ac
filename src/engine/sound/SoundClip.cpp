#include "engine/sound/SoundClip.h"

#include "engine/home/Parcels.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/Voice.h"

namespace Engine {

constexpr float brokenLength = 1; // s; whoever waits for the end of a broken sound goes on soon

/// For their lengths. Who asks for that mostly plays the clip next, and to open it takes time.
static std::unordered_map<const SoundClip*, SoundFile>& Opened() {
    static auto* all = new std::unordered_map<const SoundClip*, SoundFile>; // clips may outlive other statics
    return *all;
}

SoundClip::~SoundClip() {
    Opened().erase(this);
    Voice::Forget(*this);
}

std::optional<SoundFile> SoundClip::Open() const {
    if (auto kept = Opened().extract(this)) return std::move(kept.mapped());
    if (broken || Parcels::LengthOfLateSound(file)) return std::nullopt;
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
    if (const auto late = Parcels::LengthOfLateSound(file)) return length = *late;
    std::optional<SoundFile> sound = Open();
    length = sound ? float(double(sound->Frames()) / sound->Rate()) : brokenLength;
    if (sound && SoundOutput::IsHeard()) Opened().emplace(this, std::move(*sound));
    return length;
}

} // namespace Engine
