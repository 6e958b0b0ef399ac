#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Something that may have to make room for others on the screen.
class IOrderedView {
public:
    virtual ~IOrderedView() = default;
    virtual void OnVisibilityChanged(bool visible) = 0;
};

/// Lets only the views of the highest order be seen. The others come back when those above them have left.
/// While an ad covers the screen, none is seen.
class OrderedViewsManager {
public:
    /// Without an order the view comes above all others; one that is there already moves.
    static void AddView(IOrderedView* view, int order = 0);
    static void RemoveView(IOrderedView* view);
    static void SetVisibility(bool visible);
    static bool IsVisibilityAny();
    /// That the next view without an order gets.
    static int GetNextOrder();
};

} // namespace KOZ
