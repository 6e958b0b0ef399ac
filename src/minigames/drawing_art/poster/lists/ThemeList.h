#pragma once

#include "engine/ui/CircularList.h"
#include "engine/ui/Control.h"
#include "engine/ui/Label.h"
#include "foundation/widgets/pulses/PulseAnimationSequence.h"
#include "minigames/drawing_art/poster/lists/PosterThemeData.h"

namespace Game::Poster {

/// Hands the themes to the circular list.
class ListBank : public Engine::CircularListBank {
public:
    int Length() const override { return int(posterThemeData->themeList.size()); }
    std::any Content(int index) const override { return posterThemeData->themeList.at(size_t(index)); }

private:
    Ref<PosterThemeData> posterThemeData;
    FIELDS(posterThemeData)
};

/// A theme's tile. Only while it is in front does it have the button that chooses it.
class SelectionTileListBox : public Engine::CircularListBox {
public:
    Event<int> OnSelected; ///< with the theme's index

protected:
    void OnCreated() override;
    void UpdateContent(const std::any& content) override;
    void OnFront() override;
    void OnBack() override;

private:
    Ref<Engine::Image> icon;
    Ref<Engine::Button> button;
    Ref<Engine::Label> text;
    int index = 0;
    Ref<PosterElementsData> elementsData;
    PulseAnimationSequence pulseAnimationSequence;
    FIELDS(icon, button, text)
};

} // namespace Game::Poster
