#pragma once

#include "engine/home/WebRequest.h"
#include "framework/localization/LocalizationText.h"
#include "framework/scenes/LoadableObject.h"

namespace KOZ::Localization {

/// Gets the texts of one language: from the game's own content, or from the web, where it keeps a copy for
/// the next start.
class LoadableLangText : public LoadableObject {
public:
    /// Gets none when there is no such table.
    using Result = std::function<void(std::optional<LocalizationText>)>;

    /// Takes JSON and XML; with another format it logs an error and never answers.
    LoadableLangText(std::string path, TextFormat format, Result onDone);

    /// Nobody knows how long it takes; it shows that something goes on.
    float Progress() const override { return float(std::fmod(Time::Now(), 1.0)); }

protected:
    Steps GetInstruction() override;
    virtual Engine::WebRequest Download(const std::string& address) const {
        return Engine::WebRequest(address);
    }

private:
    std::optional<LocalizationText> FromResources() const;
    std::optional<LocalizationText> FromCache() const;
    void Remember(const std::string& content) const;
    /// Another one for each version of the game.
    std::filesystem::path CacheFile() const;

    TextFormat format;
    Result onDone;
};

} // namespace KOZ::Localization
