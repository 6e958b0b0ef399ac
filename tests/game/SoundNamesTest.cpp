#include "Play.h"
#include "framework/KOZSettings.h"

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

/// Sounds are named by plain words, in code and in content: each word has its recording, in exact case, and
/// spoken lines have one in each language.
TEST(Content, HasEverySoundThatIsNamed) {
    using namespace Engine;
    const Play game; // or the settings, which tell the languages, aren't known
    const std::regex names(
        R"re((?:PlaySound|PlayVoice|PlayMusic)\w*\("([^"]+)")re"
        R"re(|"(?:\w*Sound": "(?!NonLanguage/)|(?:Sounds|sound|voice)": \[?")([^"./][^"]*)")re"
        R"re(|"((?:SFX|sfx|ex|variduv)_\w+)")re");
    const auto list = [](const std::string& folder) {
        const std::vector<std::string> all = Content::List(folder, ".ogg");
        return std::set<std::string>(all.begin(), all.end());
    };
    const std::set<std::string> effects = list("sounds/NonLanguage");
    std::map<std::string, std::string> places; // of lines
    int count = 0;
    for (const char* folder : {"src", "content/scenes", "content/settings", "content/templates"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            if (entry.path().extension() != ".cpp" && entry.path().extension() != ".json") continue;
            std::ifstream in(entry.path());
            const std::string text{std::istreambuf_iterator<char>(in), {}};
            for (std::sregex_iterator found(text.begin(), text.end(), names), end; found != end;
                 ++found, ++count) {
                const std::string name = (*found)[1].str() + (*found)[2].str() + (*found)[3].str();
                if (!effects.contains(name))
                    places[name] = Text(entry.path().string(), ":",
                                        1 + std::count(text.begin(), text.begin() + found->position(), '\n'));
            }
        }
    for (const Languages::Language language : KOZ::KOZSettings::Settings().available_languages) {
        const std::set<std::string> spoken = list(Text("sounds/MultiLanguage/", EnumName(language)));
        std::string missing;
        for (const auto& [name, place] : places)
            if (!spoken.contains(name)) missing += Text(place, ": no sound \"", name, "\"\n");
        EXPECT_EQ(missing, "") << EnumName(language);
    }
    EXPECT_GT(count, 100);
}
