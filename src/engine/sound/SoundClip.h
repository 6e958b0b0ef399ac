#pragma once

#include "engine/scene/Asset.h"
#include "engine/sound/SoundFile.h"

namespace Engine {

/// A sound that sources can play, from build/content/sounds: "NonLanguage/Collect",
/// "MultiLanguage/English/hello". Look-ups ignore case; `path` and `Name()` are as the file is written.
///
/// Making one is cheap: its length is read when first asked for, its samples when first heard.
class SoundClip : public Asset {
public:
    explicit SoundClip(std::string file) : file(std::move(file)) {}
    ~SoundClip() override;

    /// In seconds. One that can't be read is a second of silence, and is named in the log.
    float Length() const;
    /// To read its samples. None when it can't be read, and while it is on its way to a page.
    std::optional<SoundFile> Open() const;

private:
    std::string file;
    mutable float length = 0;
    mutable bool broken = false;
};

} // namespace Engine
