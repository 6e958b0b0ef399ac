#pragma once

#include "engine/draw/Sprite.h"

#include <filesystem>

namespace KOZ {

/// Pictures in files of the device. Nothing here throws: what fails is logged and gives none.
class Texture2DUtils {
public:
    /// From the bytes of a PNG or JPEG file.
    static Ref<Engine::Texture> Create(std::string_view bytes) { return Engine::Texture::FromImage(bytes); }
    static std::string EncodeToPNG(const Engine::Texture& texture) { return texture.ToPng(); }
    static std::string EncodeToJPG(const Engine::Texture& texture) { return texture.ToJpeg(); }

    /// None, without a word, when there is no such file.
    static Ref<Engine::Texture> TryLoad(const std::filesystem::path& file);
    /// The same as a sprite. For caches only: a file that is no picture is deleted.
    static Ref<Engine::Sprite> TryLoadSprite(const std::filesystem::path& file);

    /// Keeps the icon of the game that the shop calls `alias`, and finds it again.
    static void CacheLikeIconFor(const std::string& alias, const Engine::Texture& icon);
    static Ref<Engine::Sprite> TryLoadIconFor(const std::string& alias);
};

} // namespace KOZ
