#include "foundation/pictures/PrintScreenSaverController.h"

#include "engine/device/Preferences.h"
#include "foundation/pictures/ScreenshotUtils.h"

using Game::Scripts::Utils::ScreenshotUtils;
namespace Preferences = Engine::Preferences;

COMPONENT(PrintScreenSaverController, Component, ScreenshotProcess)

void PrintScreenSaverController::ScreenshotProcess() {
    Log::Message(Text("||X:", size.x, " | Y:", size.y, "||"));
    const auto picture = GCamera->TakePicture(int(size.x), int(size.y), isTransparent);
    Preferences::SetString(name, ScreenshotUtils::Texture2DToStringBase64(*picture));
    Preferences::Flush();
    picture->Release();
}

Ref<Engine::Sprite> PrintScreenSaverController::GetSavedSprite() const {
    return ScreenshotUtils::SavedSprite(name);
}
