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
    const std::regex names(R"re((?:PlaySound|PlayVoice|PlayMusic)\w*\("([^"]+)")re"
                           R"re(|"(?:sound|voice|audioClip)": "(?:NonLanguage/)?([^"]+)")re"
                           R"re(|"((?:SFX|sfx|ex|variduv)_\w+)")re");
    const auto list = [](const std::string& folder) {
        const std::vector<std::string> all = Content::List(folder, ".ogg");
        return std::set<std::string>(all.begin(), all.end());
    };
    const std::set<std::string> effects = list("sounds/NonLanguage");
    std::map<std::string, std::string> lines; // and a file that names each
    int count = 0;
    for (const char* folder : {"src", "content/scenes", "content/templates"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            if (entry.path().extension() != ".cpp" && entry.path().extension() != ".json") continue;
            std::ifstream in(entry.path());
            const std::string text{std::istreambuf_iterator<char>(in), {}};
            for (std::sregex_iterator found(text.begin(), text.end(), names), end; found != end;
                 ++found, ++count) {
                const std::string name = (*found)[1].str() + (*found)[2].str() + (*found)[3].str();
                if (!effects.contains(name)) lines[name] = entry.path();
            }
        }
    for (const Languages::Language language : KOZ::KOZSettings::Settings().available_languages) {
        const std::set<std::string> spoken = list(Text("sounds/MultiLanguage/", EnumName(language)));
        std::string missing;
        for (const auto& [name, file] : lines)
            if (!spoken.contains(name)) missing += Text(name, " in ", file, "\n");
        EXPECT_EQ(missing, "") << EnumName(language);
    }
    EXPECT_GT(count, 100);
}
