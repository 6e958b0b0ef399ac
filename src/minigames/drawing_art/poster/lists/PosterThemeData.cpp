#include "minigames/drawing_art/poster/lists/PosterThemeData.h"

namespace Game::Poster {

SETTINGS(PosterElementsData, SettingsAsset)
SETTINGS(PosterThemeData, SettingsAsset)
COMPONENT(PosterDataContainer, Component)

void PosterThemeData::OnLoaded() {
    int index = 0;
    for (PosterTheme& theme : themeList) theme.Index = index++;
}

void PosterDataContainer::SetElementsWhichTheme(int index) {
    themeElements = posterThemeData->themeList.at(size_t(index)).posterElementsData->elements;
}

} // namespace Game::Poster
