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
    /// A view's place in the list. Good until the list changes.
    struct ViewNode {
        int order;
        Ref<IOrderedView> value;
        bool visible = false; ///< what the view was told last

        /// None at the ends.
        const ViewNode* Up() const;
        const ViewNode* Down() const;
        bool Equals(const IOrderedView* view) const { return value == view; }
    };
    /// None while there is no view.
    static const ViewNode* TopNode();
    static const ViewNode* LowestNode();

    /// Without an order the view comes above all others; one that is there already moves.
    static void AddView(IOrderedView* view, int order = 0);
    static void RemoveView(IOrderedView* view);
    /// Tells the views for which something has changed. `simple`: only those of the two highest orders.
    static void Refresh(bool simple = false);
    static void SetVisibility(bool visible);
    static bool IsVisibilityAny();
    /// That the next view without an order gets.
    static int GetNextOrder();
};

} // namespace KOZ
