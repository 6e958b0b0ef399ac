#include "framework/spare/utility/Texture2DUtils.h"

#include "engine/device/Files.h"
#include "framework/platform/ConstSettings.h"

namespace KOZ {

using Engine::Sprite;
using Engine::Texture;

static bool IsFile(const std::filesystem::path& file) {
    std::error_code unreachable;
    return std::filesystem::is_regular_file(file, unreachable);
}

Ref<Texture> Texture2DUtils::TryLoad(const std::filesystem::path& file) {
    if (!IsFile(file)) return nullptr;
    try {
        return Create(Engine::Files::Read(file));
    } catch (...) { Log::Exception(std::current_exception(), "Read texture"); }
    return nullptr;
}

Ref<Sprite> Texture2DUtils::TryLoadSprite(const std::filesystem::path& file) {
    if (!IsFile(file)) return nullptr;
    if (const Ref<Texture> texture = TryLoad(file)) return Sprite::New(texture);
    Log::Error(Text("Can't read content at ", file.string()));
    try {
        std::filesystem::remove(file);
    } catch (...) { Log::Exception(std::current_exception(), "Delete corrupted cache"); }
    return nullptr;
}

void Texture2DUtils::CacheLikeIconFor(const std::string& alias, const Texture& icon) {
    const std::filesystem::path file = ConstSettings::GetStorageIconPath(alias);
    if (file.empty()) return;
    try {
        Engine::Files::Write(file, EncodeToPNG(icon));
    } catch (...) { Log::Exception(std::current_exception(), "Save Icon."); }
}

Ref<Sprite> Texture2DUtils::TryLoadIconFor(const std::string& alias) {
    return TryLoadSprite(ConstSettings::GetStorageIconPath(alias));
}

} // namespace KOZ
