#include "foundation/pictures/ScreenshotUtils.h"

#include "engine/device/Encoding.h"

namespace Game::Scripts::Utils {

std::string ScreenshotUtils::Texture2DToStringBase64(const Engine::Texture& texture) {
    return Engine::ToBase64(texture.ToPng());
}

Ref<Engine::Texture> ScreenshotUtils::Base64StringToTexture2D(std::string_view text) {
    return Engine::Texture::FromImage(Engine::FromBase64(text).value_or(""));
}

} // namespace Game::Scripts::Utils
