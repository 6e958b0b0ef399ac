#include "Letters.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <fontconfig/fontconfig.h>

using Engine::Text;

namespace Bake {

constexpr const char* family = "Nunito";
constexpr const char* drawnWeight = "800"; // the bold one: drawings have only large letters
constexpr std::pair<const char*, const char*> fonts[] = {
    // as the game calls it, and in the package
    {"plain.ttf", "600SemiBold/Nunito_600SemiBold.ttf"},
    {"bold.ttf", "800ExtraBold/Nunito_800ExtraBold.ttf"},
};

std::string BakeLetters(const std::filesystem::path& package, const std::filesystem::path& out) {
    uint64_t release = 0;
    for (const auto& [name, source] : fonts) {
        const std::string font = ReadFile(package / source);
        release = Hash(font, release);
        const std::filesystem::path file = out / name;
        WriteIfChanged(file, font);
        if (!FcConfigAppFontAddFile(nullptr, reinterpret_cast<const FcChar8*>(file.c_str())))
            throw std::runtime_error(Text(file.string(), " is no font"));
    }
    return Text("text{font-family:", family, ";font-weight:", drawnWeight, "}/*", release, "*/");
}

} // namespace Bake
