#pragma once

#include "minigames/sport/gymnastics/elements/Arrow.h"
#include "minigames/sport/gymnastics/elements/IParticleSetter.h"
#include "minigames/sport/gymnastics/elements/StartDragPoint.h"

namespace SportClub::Gymnastics {

/// Lays two or more arrows evenly from where it stands to the end of a swipe.
class ArrowHandler : public Component {
public:
    void Initialize(Vec3 finish);
    Vec3 GetArrowPosition(int index) const;

protected:
    void OnShown() override;

private:
    std::vector<Ref<Game::SportClub::Gymnastics::Scripts::Gestures::Arrow>> arrows;
    Vec3 delta; ///< from the finish to here
    FIELDS(arrows)
};

/// A medal to draw along a short path before its time runs out.
class DragItem : public Component, public IParticleSetter {
public:
    void Initialize(Ref<Engine::Sprite> active) { startItem->SetSprite(std::move(active)); }
    /// Lays the path, and the time begins to run.
    void SetFinalPosition(Vec3 finalPosition);
    void OnComplete();
    void OnFail();

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<ArrowHandler> arrowHandler;
    Ref<StartDragPoint> startDragPoint;
    Ref<Engine::SpriteRenderer> startItem, finalItem;
    Connections links;
    FIELDS(arrowHandler, startDragPoint, startItem, finalItem)
};

} // namespace SportClub::Gymnastics
