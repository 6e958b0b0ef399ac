#pragma once

#include "minigames/dance_music/music_video/stage/ElementAction.h"
#include "minigames/dance_music/music_video/stage/TouchElementAction.h"

namespace Game::MusicVideo {

/// Drags a doll within a rectangle, tells in which direction, and finds the instrument on which she is let
/// go.
class ElementMoving : public Actions::TouchElementAction {
public:
    using ElementAnimation = ::RurerEdar::MusicVideo::ElementAnimation;

    Event<> OnTouchElement;               ///< also when it may not move
    Event<> OutTouch;                     ///< a touch has ended on nothing
    Event<Actions::DragDirection> OnDrag; ///< each frame
    /// With the place that takes her, or none.
    Event<Ref<ElementAnimation>> OnTouchEnd;
    // For one that may not move: how far the finger has gone from where it took hold, in units.
    Event<Vec2> OnPull; ///< each frame
    Event<Vec2> OnPullEnd;

    bool CanMove() const { return canMove; }
    /// For both, true lets it move.
    void IsCanMove(bool value) { canMove = value; }
    void BlockedMoving(bool value) { canMove = value; }
    Actions::DragDirection DragDirection() const { return dragDirection; }

protected:
    void OnTouchStart() override;
    void OnTouchOther() override { OutTouch.Raise(); }
    void OnTouchUp() override;
    void OnTouchDown() override;
    Vec3 Position() const override;

private:
    /// Of the free ones under her: some stand side by side.
    Ref<ElementAnimation> NearestPlace() const;
    Vec2 Pull() const { return Vec2(TouchElementAction::Position() - transform->Position()); }

    bool canMove = false;
    bool isPulled = false; ///< the finger has moved by more than a wobble
    float maxX = 0, minX = 0, maxY = 0, minY = 0;
    Actions::DragDirection dragDirection = Actions::DragDirection::None;
    Vec2 lastPos; ///< of the finger, on the screen
    FIELDS(canMove, maxX, minX, maxY, minY)
};

} // namespace Game::MusicVideo
