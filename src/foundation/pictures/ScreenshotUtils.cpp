#include "foundation/pictures/ScreenshotUtils.h"

#include "engine/device/Encoding.h"
#include "engine/device/Preferences.h"

namespace Game::Scripts::Utils {

namespace Preferences = Engine::Preferences;

std::string ScreenshotUtils::Texture2DToStringBase64(const Engine::Texture& texture) {
    return Engine::ToBase64(texture.ToPng());
}

Ref<Engine::Texture> ScreenshotUtils::Base64StringToTexture2D(std::string_view text) {
    return Engine::Texture::FromImage(Engine::FromBase64(text).value_or(""));
}

Ref<Engine::Sprite> ScreenshotUtils::SavedSprite(std::string_view key) {
    if (!Preferences::Has(key)) return nullptr;
    if (const auto texture = Base64StringToTexture2D(Preferences::GetString(key)))
        return Engine::Sprite::New(texture);
    Preferences::PutAside(key);
    return nullptr;
}

} // namespace Game::Scripts::Utils
