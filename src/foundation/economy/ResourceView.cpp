#include "foundation/economy/ResourceView.h"

namespace GameResources {

void ResourceView::OnCreated() {
    SetType(resourceType);
    OnForceUpdateAll.Add(this, &ResourceView::ForceUpdateTextCount);
    if (isUpdateOnAwake) ForceUpdateTextCount();
}

void ResourceView::SetType(ResourceType to) {
    if (resource) resource->OnCountUpdate.Remove(this, &ResourceView::OnCountUpdate);
    resourceType = to;
    resource = ResourceSystem::GetResource(to);
    resource->OnCountUpdate.Add(this, &ResourceView::OnCountUpdate);
}

void ResourceView::SetTextCount(int to) {
    textCount = to;
    text->SetText(Text(to));
}

void ResourceView::OnCountUpdate(int, int newCount) {
    if (updateTextByEvent) SetTextCount(newCount);
}

COMPONENT(ResourceView, Component, ForceUpdateTextCount)

} // namespace GameResources
