#pragma once

#include "engine/ui/Control.h"

namespace Engine {

class ScrollBar;

/// Shows a part of something larger, which fingers and the wheel push about. Positions are parts of the way:
/// 0 is the left or the lower end, 1 the right or the upper one, so a list starts at 1. Put a ClipArea on the
/// viewport.
class ScrollView : public Component, public IBeginDrag, public IDrag, public IEndDrag, public IScroll {
public:
    using Needs = Companions<Rectangle>;

    enum class Movement {
        Elastic,  ///< goes a little beyond the ends and swings back
        Clamped,  ///< stops at the ends
        Unlimited ///< has no ends
    };

    Ref<Rectangle> content;
    Ref<Rectangle> viewport; ///< none: the view's own rectangle
    bool horizontal = true, vertical = true;
    Movement movement = Movement::Elastic;
    bool glides = true;    ///< goes on when it is let go
    float slowing = 0.06f; ///< part of the speed that is left after a second
    float wheelStep = 80;  ///< units for each notch
    float stop = 0;        ///< units; if told, it comes to rest only at multiples of it, so that none is cut
    Ref<ScrollBar> horizontalBar, verticalBar;

    /// When the place of the content has changed, whoever moved it; once a frame.
    Event<Vec2> onMoved;

    Vec2 Position() const { return {PositionAlong(0), PositionAlong(1)}; }
    void SetPosition(Vec2 to);
    float HorizontalPosition() const { return PositionAlong(0); }
    void SetHorizontalPosition(float to) { SetPositionAlong(0, to); }
    float VerticalPosition() const { return PositionAlong(1); }
    void SetVerticalPosition(float to) { SetPositionAlong(1, to); }
    /// Moves as little as needed to show all of a rectangle inside the content and a bit around it, so that a
    /// price which hangs over its edge isn't cut. A list with stops shows just the rectangle.
    void Reveal(const Rectangle& what);

    Vec2 Velocity() const { return velocity; } ///< units/s
    void SetVelocity(Vec2 to) { velocity = to; }
    void Stop() { velocity = {}; }
    bool IsDragged() const { return isDragged; }

    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnScroll(PointerEvent& event) override;
    void OnLateFrame() override;

    FIELDS(content, viewport, horizontal, vertical, movement, glides, slowing, wheelStep, stop, horizontalBar,
           verticalBar, onMoved)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    friend class ScrollBar;
    const Rectangle& Viewport() const { return viewport ? *viewport : *Rectangle::Of(*object); }
    bool Scrolls(int axis) const { return axis ? vertical : horizontal; }
    Rect ContentArea() const; ///< in the viewport's space
    float PositionAlong(int axis) const;
    void SetPositionAlong(int axis, float to);
    Vec2 Overhang(const Rect& contentArea) const;
    void MoveContent(Vec2 by);
    void Glide(float seconds);
    float WayToStop(int axis) const;
    void ShowBars();

    Vec2 velocity;
    bool isDragged = false;
    int finger = 0;
    Vec2 grabbed;   ///< where the finger took hold, in the viewport
    Vec2 grabbedAt; ///< and where the content's corner was
    Rect before;    ///< the content's area, a frame ago
    Vec2 viewBefore;
};

/// Shows where a scroll view stands, and hides while there is nothing to scroll.
class ScrollBar : public Control, public IBeginDrag, public IDrag {
public:
    ScrollBar() { pressedScale = 1; }

    Ref<Rectangle> handle;
    bool hides = true;

    void OnBeginDrag(PointerEvent& event) override {}
    void OnDrag(PointerEvent& event) override;

    FIELDS(handle, hides)

private:
    friend class ScrollView;
    void Show(ScrollView& by, int along, float position, float size);
    Ref<ScrollView> view;
    int axis = 1;
};

} // namespace Engine
