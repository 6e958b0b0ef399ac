#pragma once

#include "engine/home/desktop/PreferenceDatabase.h"

#include <optional>

namespace Engine {

/// The bytes of a store's file, for when SQLite can't open it. Nothing is locked or written for this.
class PreferenceImage {
public:
    /// With all that was flushed into its log. None when the file can't be read at all.
    static std::optional<PreferenceImage> Of(const std::filesystem::path& file);

    const std::string& Content() const { return bytes; }
    /// The rows that are left in a damaged file, whatever else is broken. A long text whose end is lost
    /// comes as far as it goes.
    PreferenceValues Salvage() const;
    /// False for somebody else's file: a letter, a picture, another program's database.
    bool WasAStore() const;

private:
    std::string bytes;
};

} // namespace Engine
