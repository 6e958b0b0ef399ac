#include "framework/spare/panels/OrderedSceneObject.h"

namespace KOZ {

COMPONENT(OrderedSceneObject, Component)

void OrderedSceneObject::OnShown() {
    if (!ignoreNext) OrderedViewsManager::AddView(this);
}

void OrderedSceneObject::OnHidden() {
    if (!ignoreNext) OrderedViewsManager::RemoveView(this);
}

void OrderedSceneObject::OnVisibilityChanged(bool visible) {
    ignoreNext = true;
    object->SetActive(visible);
    ignoreNext = false;
    (visible ? onShow : onHide).Raise();
}

} // namespace KOZ
