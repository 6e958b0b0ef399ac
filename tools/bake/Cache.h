#pragma once

#include "engine/Engine.h"
#include <filesystem>

namespace Bake {

/// What has been baked on this machine, by any clone. Many bakes may use it at once. It only saves time: a
/// folder that can't be written, or a damaged file in it, means that things are made anew.
class Cache {
public:
    static constexpr uintmax_t usualRoom = 1 << 30; ///< bytes

    /// Without a folder nothing is kept.
    explicit Cache(std::filesystem::path folder = {}, uintmax_t room = usualRoom);

    /// Beside the user's other caches; empty for a user without a home.
    static std::filesystem::path UsualFolder();

    /// What is kept under this key, or else what `make` returns, which is kept from then on. Whoever asks
    /// while it is being made waits for it. From any thread; passes on what `make` throws.
    std::string Get(uint64_t key, const std::function<std::string()>& make) const;

    /// Removes what has not been asked for the longest, until the rest fits the room.
    void Trim() const;

private:
    std::filesystem::path folder;
    uintmax_t room;
};

} // namespace Bake
