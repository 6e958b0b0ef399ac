#include "framework/spare/utility/ObsoletedTemplateComponent.h"

namespace KOZ::Utility {

COMPONENT(ObsoletedTemplateComponent, Component)

void ObsoletedTemplateComponent::OnStarted() {
    Log::Error(Text("Game object ", object->name, " on scene ", Engine::Scene::Active()->name,
                    " are obsoleted: ", comment));
    object->SetActive(false);
}

} // namespace KOZ::Utility
