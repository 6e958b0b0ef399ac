#pragma once

#include "foundation/spare/areas/RectangleArea.h"

namespace Additions::Utils::Rectangle {

/// Hears when its object comes into a watched area or leaves it. The object needs a collider, and the object
/// layer "Rect".
class RectTriggerObserver : public Component {
public:
    Event<RectangleArea&> OnAreaEnter, OnAreaExit;

    /// As of the last news, from whichever area.
    bool OnRect() const { return onRect; }
    void OnRectEnter(RectangleArea& area);
    void OnRectExit(RectangleArea& area);

    FIELDS(OnAreaEnter, OnAreaExit)

private:
    bool onRect = false;
};

/// Watches an area in each physics step. It sees three things in it at most.
class RectangleAreaObserver : public Component {
public:
    Ref<RectangleArea> rectangleArea; ///< the one beside it if not said

    FIELDS(rectangleArea)

protected:
    void OnCreated() override;
    void OnPhysicsStep() override;

private:
    std::vector<Ref<RectTriggerObserver>> inside; ///< in the order in which they came
};

} // namespace Additions::Utils::Rectangle
