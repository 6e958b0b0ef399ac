#pragma once

#include "minigames/drawing_art/poster/lists/ContentButtons.h"

namespace Game::Poster {

/// In the order of the theme list.
enum class PosterThemeType { Travel, Nature, Movie, Fashion, Concert };

/// The templates of the buttons that a theme offers.
struct Elements {
    std::vector<Ref<ContentButton>> ContentButtonTemplates;         ///< backgrounds
    std::vector<Ref<ContentButton>> HoldersContentButtonsTemplates; ///< those that make elements
    FIELDS(ContentButtonTemplates, HoldersContentButtonsTemplates)
};

class PosterElementsData : public SettingsAsset {
public:
    Elements elements;
    FIELDS(elements)
};

struct PosterTheme {
    int Index = 0; ///< its place in the list
    Ref<Engine::Sprite> Icon;
    Ref<PosterElementsData> posterElementsData;
    std::string Name; ///< a key of the text tables, or the text itself
    FIELDS(Icon, posterElementsData, Name)
};

class PosterThemeData : public SettingsAsset {
public:
    std::vector<PosterTheme> themeList;
    FIELDS(themeList)

protected:
    void OnLoaded() override;
};

/// Knows what the chosen theme offers.
class PosterDataContainer : public Component {
public:
    void SetElementsWhichTheme(int index);
    const Elements& ThemeElements() const { return themeElements; }

private:
    Ref<PosterThemeData> posterThemeData;
    Elements themeElements;
    FIELDS(posterThemeData)
};

} // namespace Game::Poster
