#pragma once

#include "engine/input/Pointer.h"
#include "engine/ui/Rectangle.h"

#include <any>

namespace Engine {

/// Has what a circular list shows.
class CircularListBank : public Component {
public:
    virtual int Length() const = 0;
    /// `index` is at least 0 and below the length.
    virtual std::any Content(int index) const = 0;
};

/// Shows one content of a circular list at a time.
class CircularListBox : public Component {
public:
    bool IsFront() const { return isFront; }

protected:
    /// At the start, and whenever it comes in at one end with another content.
    virtual void UpdateContent(const std::any& content) = 0;
    /// One of the two is called at the start, and later whenever it changes.
    virtual void OnFront() { isFront = true; }
    virtual void OnBack() { isFront = false; }

private:
    friend class CircularList;
    std::optional<int> step; ///< its place in the endless row
    bool isFront = false;
};

/// A row without ends, which fingers and the wheel push sideways. It always comes to rest with one box in
/// the middle, the front; the others are the smaller the farther out they stand. A box that leaves at one end
/// comes in at the other, so there may be more contents than boxes, or fewer.
///
/// A tap brings a box to the front. Who taps on leafs through them all, each time once the row has come to
/// rest.
class CircularList : public Component,
                     public IPointerClick,
                     public IBeginDrag,
                     public IDrag,
                     public IEndDrag,
                     public IScroll {
public:
    using Needs = Companions<Rectangle>;

    Ref<CircularListBank> bank;
    std::vector<Ref<CircularListBox>> boxes; ///< below it; an odd number looks best
    float spacing = 300;                     ///< units between two boxes of full size
    float shrink = 0.25f;                    ///< part of its size that a box loses with each place outwards

    Event<> onFrontChanged;

    /// Glides on by so many boxes; above 0 those on the right come to the front.
    void Turn(int by) { goal += by; }

    void OnPointerClick(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnScroll(PointerEvent& event) override;
    void OnFrame() override;

    FIELDS(bank, boxes, spacing, shrink, onFrontChanged)

protected:
    void OnStarted() override;
    void OnHidden() override { finger.reset(); }

private:
    int FrontStep() const { return int(std::lround(position)); }
    /// What a finger does to it now doesn't count.
    bool IsAtRest() const { return (finger ? grabbedAt : position) == float(goal); }
    void Arrange();
    void Place(CircularListBox& box, int step);

    // These count in boxes along the endless row.
    float position = 0, grabbedAt = 0;
    int goal = 0;
    std::optional<int> finger; ///< that drags it
    float wheel = 0;           ///< notches since it last went on
};

} // namespace Engine
