#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"

#include "engine/device/Encoding.h"
#include "engine/device/Preferences.h"
#include "foundation/pictures/ScreenshotUtils.h"

namespace Game::DrawClub::NumbersPainting {

namespace Preferences = Engine::Preferences;

namespace {

std::string LayersKey(int id) { return Text("VUB_NumberColoring_Layers_", id); }
std::string CompletedKey(int id) { return Text("VUB_NumberColoring_IsCompleted_", id); }
std::string ImageKey(int id) { return Text("VUB_NumberColoring_Image_", id); }
std::string GuidKey(int id) { return Text("VUB_NumberColoring_Guid_", id); }

} // namespace

bool PictureDataService::IsContainData(int id) { return Preferences::Has(LayersKey(id)); }

void PictureDataService::DeleteData(int id) {
    for (const auto& key : {LayersKey(id), CompletedKey(id), ImageKey(id), GuidKey(id)})
        Preferences::Delete(key);
}

void PictureDataService::SavePaintedLayers(int id, const std::vector<std::string>& names) {
    std::string lines;
    for (const auto& name : names) lines += name + '\n';
    if (!lines.empty()) lines.pop_back();
    Preferences::SetString(LayersKey(id), lines);
}

std::vector<std::string> PictureDataService::GetPaintedLayers(int id) {
    std::vector<std::string> names(1);
    for (const char letter : Preferences::GetString(LayersKey(id))) {
        if (letter == '\n')
            names.emplace_back();
        else
            names.back() += letter;
    }
    return names;
}

void PictureDataService::KeepDamagedLayers(int id) { Preferences::KeepDamaged(LayersKey(id)); }

void PictureDataService::SaveCompletedState(int id, bool isCompleted) {
    Preferences::SetInt(CompletedKey(id), isCompleted ? 1 : 0);
}

bool PictureDataService::GetCompletedState(int id) {
    return Preferences::GetIntWithin(CompletedKey(id), 0, 1) == 1;
}

void PictureDataService::SaveImage(int id, const Engine::Texture& texture) {
    Preferences::SetString(ImageKey(id), Engine::ToBase64(texture.ToJpeg()));
}

Ref<Engine::Sprite> PictureDataService::GetSprite(int id) {
    return Scripts::Utils::ScreenshotUtils::SavedSprite(ImageKey(id));
}

void PictureDataService::SaveGuid(int id, const std::string& guid) {
    Preferences::SetString(GuidKey(id), guid);
}

std::string PictureDataService::GetGuid(int id) { return Preferences::GetString(GuidKey(id)); }

} // namespace Game::DrawClub::NumbersPainting
