#pragma once

#include "engine/ui/Veil.h"
#include "foundation/missions/MissionBase.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/poster/lists/ItemsPanel.h"
#include "minigames/drawing_art/poster/lists/ThemeList.h"

namespace Game::Poster {

/// The first step: she chooses what the poster is about.
class ChoicePosterThemeMissions : public Additions::Missions::MissionBase {
public:
    void Construct(Ref<PosterDataContainer> container) { posterDataContainer = std::move(container); }

protected:
    void OnCreated() override;
    void Mission() override;

private:
    void Select(int index);

    Ref<Engine::Group> selectionTiles;
    std::vector<Ref<SelectionTileListBox>> selectionTileListBoxes;
    Ref<ItemsPanel> itemsPanel;
    Ref<Tutorial::IdleHint> hint;
    Ref<PosterDataContainer> posterDataContainer;
    FIELDS(selectionTiles, selectionTileListBoxes, itemsPanel, hint)
};

/// Hands the themes to the first step.
class PosterContext : public Component {
protected:
    void OnCreated() override { choicePosterThemeMissions->Construct(posterDataContainer); }

private:
    Ref<ChoicePosterThemeMissions> choicePosterThemeMissions;
    Ref<PosterDataContainer> posterDataContainer;
    FIELDS(choicePosterThemeMissions, posterDataContainer)
};

} // namespace Game::Poster
