/*
 * Turns a file's content into a list of keys and texts, and looks texts up in it. Parse picks a
 * reader by format; content that does not fit comes back as nullopt. Which language a table holds
 * is left for the caller to fill in.
 */
#include "framework/localization/LocalizationText.h"

#include "engine/device/Xml.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/CSVReader.h"

namespace KOZ::Localization {

std::string LocalizationText::Get(std::string_view key, const std::string& otherwise) const {
    // An entry with an empty text counts as found and gives that empty text, not `otherwise`.
    for (const LocalTextData& entry : data)
        if (entry.key == key) return entry.text;
    if (!otherwise.empty()) return otherwise;
    Debug::Error(KOZDebug::Localization, Text("Text with key '", key, "'  does not exist ."));
    return empty;
}

/// <LocalizationText><data><String key="…" text="…"/> …
static std::optional<LocalizationText> FromXml(const std::string& content) {
    const Engine::XmlElement root = Engine::ReadXml(content);
    const Engine::XmlElement* list = root.Child("data");
    // A missing list means no table, while a list without entries gives an empty table that counts
    // as loaded.
    if (!list) return std::nullopt;
    LocalizationText table;
    for (const Engine::XmlElement& entry : list->children)
        if (entry.name == "String") table.data.push_back({entry.Attribute("key"), entry.Attribute("text")});
    return table;
}

static std::optional<LocalizationText> FromCsv(const std::string& content, const std::string& column) {
    const std::vector<CSVReader::Row> rows = CSVReader::Read(content);
    const auto isWhole = [&](const CSVReader::Row& row) {
        return row.contains("Keys") && row.contains(column);
    };
    // all_of is true for no rows, so emptiness needs its own test. One row without the column
    // refuses the whole table, which keeps at() below from throwing.
    if (rows.empty() || !std::ranges::all_of(rows, isWhole)) {
        Debug::Warning(KOZDebug::Localization,
                       Text("A table of texts is no CSV with \"Keys\" and \"", column, "\" in each row"));
        return std::nullopt;
    }
    LocalizationText table;
    for (const CSVReader::Row& row : rows)
        table.data.push_back({CSVReader::ToText(row.at("Keys")), CSVReader::ToText(row.at(column))});
    return table;
}

std::optional<LocalizationText> LocalizationText::Parse(const std::string& content, TextFormat format,
                                                        const std::string& lang_key) {
    switch (format) {
    case TextFormat::JsonSingleRoot:
    case TextFormat::JsonSeveralRoot: {
        LocalizationText table;
        // The table is made in this branch, so whatever a failed reading left in it is dropped.
        if (Engine::FromJson(content, table)) return table;
        break;
    }
    case TextFormat::XmlSingleRoot:
    case TextFormat::XmlSeveralRoot:
        try {
            return FromXml(content);
        } catch (...) {
            Debug::Exception(KOZDebug::Localization, "A table of texts is no XML");
            break;
        }
    case TextFormat::Obsolete:
        return FromCsv(content, lang_key);
    case TextFormat::none:
        break;
    }
    // Reached by failed JSON, by XML that threw and by the format none.
    return std::nullopt;
}

} // namespace KOZ::Localization
