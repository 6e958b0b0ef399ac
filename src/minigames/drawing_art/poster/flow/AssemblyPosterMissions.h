#pragma once

#include "foundation/missions/MissionBase.h"
#include "foundation/widgets/ConfirmButton.h"
#include "metagame/Names.h"
#include "minigames/drawing_art/poster/lists/ItemsPanel.h"

namespace Game::Poster {

/// The second step: she makes the poster, until she says that it is finished.
class AssemblyPosterMissions : public Additions::Missions::MissionBase {
protected:
    void Mission() override;

private:
    void CompleteAssembly();
    /// For who does nothing: a background, then one sticker after the other, until the tick beckons.
    IdleHint::Move ChooseHint() const;

    Ref<Scripts::Components::ConfirmButton> confirmButton;
    Ref<Poster> poster;
    Ref<Engine::Canvas> categoryPanel;
    Ref<ItemsPanel> itemsPanel;
    Ref<Object> diamondPanel;
    Ref<IdleHint> hint;
    Ref<Transform> stickersTab;
    FIELDS(confirmButton, poster, categoryPanel, itemsPanel, diamondPanel, hint, stickersTab)
};

} // namespace Game::Poster
