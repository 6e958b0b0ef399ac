#include "minigames/dance_music/music_video/clips/Utils.h"

#include "engine/device/Encoding.h"
#include "engine/draw/ImageFile.h"
#include "engine/draw/Sprite.h"
#include "foundation/pictures/ScreenshotUtils.h"

namespace RurerEdar::MusicVideo {

using ::Game::Scripts::Utils::ScreenshotUtils;

std::string Utils::TextureToString(Engine::Camera& camera, int width, int height) {
    return TextureToStringSoon(camera, width, height).Get();
}

Engine::Later<std::string> Utils::TextureToStringSoon(Engine::Camera& camera, int width, int height) {
    const Ref<Engine::Texture> picture = camera.TakePicture(width, height);
    Engine::Bitmap bitmap{picture->Width(), picture->Height(), picture->Pixels()};
    picture->Release();
    return {Engine::Threads::Lane::Pictures,
            [bitmap = std::move(bitmap)] { return Engine::ToBase64(Engine::WritePng(bitmap)); }};
}

Ref<Engine::Texture> Utils::StringToTexture(std::string_view text) {
    if (text.empty()) return nullptr;
    const Ref<Engine::Texture> texture = ScreenshotUtils::Base64StringToTexture2D(text);
    if (!texture) Log::Warning("the saved cover of a video is no picture; left out");
    return texture;
}

Ref<Engine::Sprite> Utils::StringToSprite(std::string_view text, int width, int height) {
    const Ref<Engine::Texture> texture = StringToTexture(text);
    if (!texture) return nullptr;
    Ref<Engine::Sprite> sprite;
    if (texture->Width() >= width && texture->Height() >= height)
        sprite = Engine::Sprite::New(texture, {0, 0, float(width), float(height)});
    texture->Release();
    return sprite;
}

void Utils::ShowCover(Engine::Image& image, std::string_view text) {
    if (image.sprite) Resources::Free(*image.sprite);
    image.SetSprite(StringToSprite(text, coverWidth, coverHeight));
    image.SetEnabled(bool(image.sprite));
}

} // namespace RurerEdar::MusicVideo
