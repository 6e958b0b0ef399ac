#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "foundation/economy/ShowHideState.h"
#include "foundation/missions/MissionBase.h"

namespace Game::Poster {

/// Takes the picture of the poster that is kept.
class PosterCapture : public Component {
public:
    /// None when the device could not draw it.
    Ref<Engine::Texture> Capture() const;

private:
    Ref<Engine::Camera> camera;
    Vec2 size{256, 256}; ///< pixels
    FIELDS(camera, size)
};

/// The last step: the poster is saved for the draw club's wall, and paid for. It never ends.
class ComplitedPosterMissions : public Additions::Missions::MissionBase {
protected:
    void Mission() override;

private:
    void SavePoster();
    void PlayClosing();

    Ref<PosterCapture> posterCapture;
    Ref<Transform> poster;
    Ref<GameResources::AnimatedAccrualConsumption::ShowHideState> diamondPanelVisible;
    Ref<Engine::Rectangle> itemsPanel, categoryPanel;
    Ref<Engine::Canvas> itemsPanelRaycaster, categoryPanelRaycaster; ///< through which they are touched
    Vec2 itemsPanelHiddenPosition, categoryPanelHiddenPosition;      ///< from their anchors
    Ref<Engine::Texture> picture; ///< also for the end panel; none where nothing can be drawn
    FIELDS(posterCapture, poster, diamondPanelVisible, itemsPanel, categoryPanel, itemsPanelRaycaster,
           categoryPanelRaycaster, itemsPanelHiddenPosition, categoryPanelHiddenPosition)
};

} // namespace Game::Poster
