#include "minigames/sport/bowling/lane/SkittleFormation.h"

namespace Game::Bowling {

SETTINGS(SkittleFormation, SettingsAsset)
COMPONENT(SkittleLoader, Component, Load, Show, Hide)

void SkittleLoader::OnCreated() {
    if (loadOnAwake && formation) Load();
}

void SkittleLoader::Spawn(const SkittleFormation& places) {
    while (instances.size() < places.points.size()) instances.push_back(Engine::Copy(*prefab, parent.Get()));
    for (size_t index = 0; index < instances.size(); ++index) {
        const bool hasPlace = index < places.points.size();
        if (hasPlace) instances[index]->transform->SetLocalPosition(places.points[index]);
        instances[index]->SetActive(hasPlace);
    }
}

void SkittleLoader::Show() {
    if (formation)
        Load();
    else
        Engine::Log::Error("Probably missed filling m_formation field.");
}

void SkittleLoader::Hide() {
    for (const Ref<Object>& instance : instances) instance->SetActive(false);
}

} // namespace Game::Bowling
