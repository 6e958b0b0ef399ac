#pragma once

#include "engine/Engine.h"

namespace Game::Bowling {

/// Where the pins stand in their parent.
class SkittleFormation : public SettingsAsset {
public:
    std::vector<Vec3> points;

    FIELDS(points)
};

/// Sets up copies of any template in a formation, for show.
class SkittleLoader : public Component {
public:
    void Load() { Spawn(*formation); }
    /// Copies that are left over from a larger formation are hidden.
    void Spawn(const SkittleFormation& places);
    void Show();
    void Hide();

protected:
    void OnCreated() override;

private:
    bool loadOnAwake = true;
    Ref<SkittleFormation> formation;
    Ref<Object> parent, prefab;
    std::vector<Ref<Object>> instances;
    FIELDS(loadOnAwake, formation, parent, prefab)
};

} // namespace Game::Bowling
