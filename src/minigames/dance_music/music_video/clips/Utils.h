#pragma once

#include "engine/device/Calculation.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Image.h"

namespace RurerEdar::MusicVideo {

constexpr int coverWidth = 1024, coverHeight = 512; // pixels

/// Snapshots as text: a PNG file in Base64.
class Utils {
public:
    static std::string TextureToString(Engine::Camera& camera, int width = 512, int height = 256);
    /// Takes the picture now, and packs it later: that takes as long as four frames.
    static Engine::Later<std::string> TextureToStringSoon(Engine::Camera& camera, int width, int height);
    /// None when the text is no picture.
    static Ref<Engine::Texture> StringToTexture(std::string_view text);
    /// The lower left part of that size. None when the picture is broken or smaller.
    static Ref<Engine::Sprite> StringToSprite(std::string_view text, int width = 512, int height = 256);
    /// Frees the cover that `image` showed, and shows this one; nothing for an empty or broken text.
    static void ShowCover(Engine::Image& image, std::string_view text);
};

} // namespace RurerEdar::MusicVideo
