/*
 * Fetches one table of texts and hands it to onDone. An identifier that is no valid URL is looked
 * up in the resources; otherwise the cached copy is tried, and then the web. A download that
 * parses is written to the cache before the answer is given. A failed download or an unreadable
 * table arrives as an empty result, so that the receiver can turn to another language.
 */
#include "framework/localization/LoadableLangText.h"

#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/debug/KOZDebug.h"

namespace KOZ::Localization {

constexpr auto cacheFolder = "CachedText";

static const char* FileExtension(TextFormat format) {
    switch (format) {
    case TextFormat::JsonSingleRoot:
    case TextFormat::JsonSeveralRoot:
        return ".json";
    case TextFormat::XmlSingleRoot:
    case TextFormat::XmlSeveralRoot:
        return ".xml";
    case TextFormat::none:
    case TextFormat::Obsolete:
        break;
    }
    // Stands for a format that cannot be loaded here; the constructor and GetInstruction test for
    // it.
    return "";
}

LoadableLangText::LoadableLangText(std::string path, TextFormat format, Result onDone)
    : LoadableObject(std::move(path)), format(format), onDone(std::move(onDone)) {
    if (!*FileExtension(format))
        Debug::Error(KOZDebug::Localization,
                     Text("LoadableLangText are not supported text format ", Engine::EnumName(format)));
}

Steps LoadableLangText::GetInstruction() {
    if (!*FileExtension(format)) co_return;
    if (!IsValidURL()) {
        onDone(FromResources());
        co_return;
    }
    // A readable copy makes the request needless, so texts changed on the server stay unseen while
    // that copy lasts.
    if (auto remembered = FromCache()) {
        onDone(std::move(remembered));
        co_return;
    }
    const Engine::WebRequest request = Download(identifier + FileExtension(format));
    while (!request.IsDone()) co_await NextFrame();
    std::optional<LocalizationText> table;
    if (request.Error().empty()) table = LocalizationText::Parse(request.Body(), format);
    // Only what could be parsed is kept, lest a faulty answer be read again at the next start.
    if (table) Remember(request.Body());
    onDone(std::move(table));
}

std::optional<LocalizationText> LoadableLangText::FromResources() const {
    const auto file = Resources::Load<Engine::TextAsset>(identifier);
    if (!file) return std::nullopt;
    std::optional<LocalizationText> table = LocalizationText::Parse(file->text, format);
    if (!table)
        Debug::Error(KOZDebug::Localization, Text("LoadableLangText: could not read resources ", identifier));
    return table;
}

// ---- the copy of what was downloaded ----

std::filesystem::path LoadableLangText::CacheFile() const {
    // Only the last part of the address counts: texts/Russian at version 1.4 gives Russian1.4.t.
    const std::string name = std::filesystem::path(identifier).stem().string();
    return Engine::Folders::Cache() / cacheFolder /
           Text(name, Engine::Device::About().applicationVersion, ".t");
}

std::optional<LocalizationText> LoadableLangText::FromCache() const {
    const std::filesystem::path file = CacheFile();
    std::error_code problem;
    if (!std::filesystem::exists(file, problem)) return std::nullopt;
    try {
        if (auto table = LocalizationText::Parse(Engine::Files::Read(file), format)) return table;
    } catch (...) { Debug::Exception(KOZDebug::Localization, "LoadableLangText: Read cache error:"); }
    // Reached when reading threw and when parsing gave nothing; GetInstruction then goes on to
    // download.
    std::filesystem::remove(file, problem);
    if (problem)
        Debug::Error(KOZDebug::Localization,
                     Text("LoadableLangText: Delete cache error: ", problem.message()));
    return std::nullopt;
}

void LoadableLangText::Remember(const std::string& content) const {
    // Thrown on, the error would keep GetInstruction from calling onDone, though the texts are
    // there.
    try {
        Engine::Files::Write(CacheFile(), content);
    } catch (...) { Debug::Exception(KOZDebug::Localization, "LoadableLangText: Write cache error:"); }
}

} // namespace KOZ::Localization
