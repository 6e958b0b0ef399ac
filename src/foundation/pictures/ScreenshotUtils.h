#pragma once

#include "engine/draw/Sprite.h"

namespace Game::Scripts::Utils {

/// Pictures as text, the form in which they are saved: a PNG file in Base64.
class ScreenshotUtils {
public:
    static std::string Texture2DToStringBase64(const Engine::Texture& texture);
    /// None when the text is no picture.
    static Ref<Engine::Texture> Base64StringToTexture2D(std::string_view text);
    /// What is saved under that key. None if there is nothing, or no picture: that is put aside.
    static Ref<Engine::Sprite> SavedSprite(std::string_view key);
};

} // namespace Game::Scripts::Utils
