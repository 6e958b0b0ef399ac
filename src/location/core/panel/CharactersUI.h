#pragma once

#include "location/core/panel/ChangeDoll.h"
#include "location/core/panel/CreateDollHandler.h"

namespace Game::Characters_UI::Scripts {

/// The root of a club's UI for its dolls. Its object also has the `TutorialSteps` that lead to a new doll.
class CharactersUI : public Component {
public:
    Ref<Panel> CharactersPanel;
    Ref<BottomPanel::LoadDollManager> LoadDollManager;
    Ref<BottomPanel::CreateDollHandler> CreateDollHandler;
    Ref<BottomPanel::ChangeDoll> ChangeDoll;

    void Initialize(LocationType club);

private:
    FIELDS(CharactersPanel, LoadDollManager, CreateDollHandler, ChangeDoll)
};

} // namespace Game::Characters_UI::Scripts
