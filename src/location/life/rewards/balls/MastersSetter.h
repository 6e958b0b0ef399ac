#pragma once

#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

/// Brings a master who came out of a ball into the club.
class MastersSetter : public Component {
public:
    void Initialize(ModifiedCharactersFactory& factory) { modifiedCharactersFactory = &factory; }

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void SetMaster(Character master, Vec3 position);

    Ref<ModifiedCharactersFactory> modifiedCharactersFactory;
};

} // namespace Location
