#pragma once

#include "framework/panels/OrderedViewsManager.h"

namespace KOZ {

/// Makes an object of the scene a view that takes turns with others: it comes above them when it is switched
/// on, and hides while another one is above it.
class OrderedSceneObject : public Component, public IOrderedView {
public:
    Event<> onShow, onHide;

    void OnVisibilityChanged(bool visible) override;

    void OnShown() override;
    void OnHidden() override;
    void OnDestroyed() override { OrderedViewsManager::RemoveView(this); }

    FIELDS(As(onShow, "OnShown"), As(onHide, "OnHide"))

private:
    bool ignoreNext = false; ///< it is not the game that switches the object now
};

} // namespace KOZ
