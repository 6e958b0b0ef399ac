#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Pointer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"

namespace DragDropInScroll {

/// An item of a list that can be lifted out: a finger that rests on it for a while takes it along over the
/// whole canvas. A finger that moves on scrolls the list. When it is let go, the item is back in its place;
/// those who derive then look at what lies below the finger.
class DragHandler : public Component {
public:
    using Needs = Engine::Companions<Engine::Image, Engine::Group>;

    static inline Ref<Object> itemBeingDragged; ///< of all lists; none

    // DragHandlerController calls these, not the pointer.
    virtual void OnBeginDrag();
    virtual void OnDrag();
    virtual void OnEndDrag();
    /// Back to rest, after the end of each drag.
    void Reset();

    /// Whether fingers find it.
    void Enable(bool enable) { image->isTouched = enable; }
    void BreakTimer() { Stop(holding); }

    Ref<Engine::Image> GetImage() const { return image; }
    Ref<Object> StartParent() const { return startParent; }
    Vec3 StartPos() const { return startPos; }
    Vec3 StartScale() const { return startScale; }

    FIELDS(canvas, scrollRect, holdTime, maxScrollVelocityInDrag)

protected:
    void OnCreated() override;

    Ref<Engine::Image> image;
    Ref<Object> startParent; ///< its place in the list
    Vec3 startPos;           ///< there
    Vec3 startScale;         ///< when it was created

private:
    Steps Hold();
    void Lift();

    Ref<Engine::Canvas> canvas;         ///< none: the one that it stands in
    Ref<Engine::ScrollView> scrollRect; ///< the same
    float holdTime = 0;                 ///< s that the finger has to rest
    float maxScrollVelocityInDrag = 0;  ///< units/s to the right; from there on it is scrolling that is meant
    Ref<Engine::Group> canvasGroup;
    Running holding;
    bool isHolding = false;
    bool canDrag = false; ///< it has been lifted
};

/// Brings the fingers to an item. A second finger holds the item still until it is lifted.
class DragHandlerController : public Component, public Engine::IPointerEnter, public Engine::IPointerExit {
public:
    void OnPointerEnter(Engine::PointerEvent& event) override { isEntered = true; }
    void OnPointerExit(Engine::PointerEvent& event) override { isEntered = false; }
    void OnFrame() override;

    /// For items that have to be bought first: bind these to what unlocks them.
    void OnSucceededClick() { activated = isEntered = true; }
    void OnUnlock(bool activate) { activated = activate; }

    FIELDS(draggedItem)

private:
    Ref<DragHandler> draggedItem;
    bool activated = true;
    bool isEntered = false;
    bool startOnItem = false;
};

} // namespace DragDropInScroll
