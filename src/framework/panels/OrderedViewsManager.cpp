/*
 * Keeps one list of views sorted by falling order and tells each view when its right to be seen
 * changes. Adding, removing and the global switch alter the list or the flag, then leave it to
 * Refresh to compare what each view was last told with what should hold now. A view may call back
 * in here while it is told and so change the list, which is why no iterator or node is used again
 * after Tell.
 */
#include "framework/panels/OrderedViewsManager.h"

#include "engine/device/ClassName.h"
#include "framework/platform/AdsInterop.h"

namespace KOZ {

namespace {

using ViewNode = OrderedViewsManager::ViewNode;

std::vector<ViewNode> nodes; ///< the highest first
bool globalVisible = true;

std::vector<ViewNode>::iterator Find(const IOrderedView* view) {
    return std::find_if(nodes.begin(), nodes.end(), [&](const ViewNode& node) { return node.Equals(view); });
}

void DropLost() {
    std::erase_if(nodes, [](const ViewNode& node) {
        // A view that is gone leaves an empty reference; it must be out before Tell dereferences
        // it.
        if (node.value) return false;
        Log::Warning(
            Text("Ordered Views: The view with order ", node.order,
                 " was removed from memory before `this.RemoveView()` was called.\n"
                 "Please check if you forgot to call `this.RemoveView()` in the view's life cycle."));
        return true;
    });
}

/// Tells the view, which may add and remove others meanwhile. One that fails is dropped.
void Tell(ViewNode& node, bool visible) {
    // Set before the call, so that a Refresh from within the view finds this node right and
    // doesn't tell it again.
    node.visible = visible;
    // A copy, because the node may move or vanish when the view changes the list.
    const Ref<IOrderedView> view = node.value;
    try {
        view->OnVisibilityChanged(visible);
    } catch (...) {
        Log::Exception(std::current_exception(), "Ordered View");
        std::erase_if(nodes, [&](const ViewNode& other) { return other.value == view; });
    }
}

// Orders 5, 5, 3, 1 give the place of the 1: the first pass skips the fives, the second the 3. An
// empty list gives its end.
std::vector<ViewNode>::iterator EndOfSecondOrder() {
    const auto endOfOrder = [](auto from) {
        return std::find_if(from, nodes.end(),
                            [&](const ViewNode& node) { return node.order != from->order; });
    };
    return endOfOrder(endOfOrder(nodes.begin()));
}

void OnAd(bool covers) { OrderedViewsManager::SetVisibility(!covers); }

} // namespace

const ViewNode* ViewNode::Up() const { return this == TopNode() ? nullptr : this - 1; }
const ViewNode* ViewNode::Down() const { return this == LowestNode() ? nullptr : this + 1; }
const ViewNode* OrderedViewsManager::TopNode() { return nodes.empty() ? nullptr : &nodes.front(); }
const ViewNode* OrderedViewsManager::LowestNode() { return nodes.empty() ? nullptr : &nodes.back(); }

/// After each view that was told, the search begins anew: who is to be seen may have changed.
void OrderedViewsManager::Refresh(bool simple) {
    for (;;) {
        DropLost();
        const auto isWrong = [](const ViewNode& node) {
            return node.visible != (globalVisible && node.order == nodes.front().order);
        };
        // The short search holds only while views may be seen at all; when everything is hidden,
        // each view is checked.
        const auto end = simple && globalVisible ? EndOfSecondOrder() : nodes.end();
        const auto wrong = std::find_if(nodes.begin(), end, isWrong);
        if (wrong == end) return;
        Tell(*wrong, !wrong->visible);
    }
}

void OrderedViewsManager::AddView(IOrderedView* view, int order) {
    if (!view) return Log::Error("Ordered Views: You trying add is NULL");
    AdsInterop::OnFullscreenAdVisibilityChanged.Add(&OnAd);

    DropLost();
    if (const auto old = Find(view); old != nodes.end()) {
        // Without an order, a view that already shares the top order stays where it is instead of
        // moving up by one.
        if (old->order == (order ? order : nodes.front().order)) return Refresh();
        nodes.erase(old);
    }
    if (order == 0) order = GetNextOrder();
    // A view goes before its equals: order 3 put into 5, 3, 3 lands second. One that ties with the
    // top thus comes first and isn't hidden below.
    const auto below =
        std::find_if(nodes.begin(), nodes.end(), [&](const ViewNode& node) { return node.order <= order; });
    const auto added = nodes.insert(below, {order, view});
    if (added != nodes.begin()) {
        const IOrderedView& top = *nodes.front().value;
        Log::Message(
            Text("Ordered Views: You added new View with low order and call hide.\nYour order: ", order,
                 " < top order: ", nodes.front().order, " of ", Engine::FullClassName(typeid(top))));
        // A new node starts as not visible, so Refresh would find nothing wrong and the view would
        // stay on screen untold.
        Tell(*added, false);
    }
    Refresh();
}

void OrderedViewsManager::RemoveView(IOrderedView* view) {
    if (!view) return Log::Error("Ordered Views: You trying remove is NULL view");
    if (const auto node = Find(view); node != nodes.end()) nodes.erase(node);
    Refresh();
}

void OrderedViewsManager::SetVisibility(bool visible) {
    if (std::exchange(globalVisible, visible) != visible) Refresh();
}

bool OrderedViewsManager::IsVisibilityAny() { return globalVisible && !nodes.empty(); }
// Orders 7 and 3 in the list give 8.
int OrderedViewsManager::GetNextOrder() { return nodes.empty() ? 1 : nodes.front().order + 1; }

} // namespace KOZ
