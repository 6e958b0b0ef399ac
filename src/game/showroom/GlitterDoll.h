#pragma once

#include "characters/looks/SkinSetter.h"

namespace Showroom {

/// A doll of whose clothes some are in a catalogue, and so have materials of their own.
class GlitterDoll : public Component {
public:
    void Shine();
    /// Back to the usual ones.
    void Fade() { setter->ReleaseAllSkins(); }

protected:
    void OnCreated() override { setter.emplace(Get<Engine::SkeletonPlayer>(), catalog); }

private:
    Ref<Game::Scripts::CharactersModule::Catalog> catalog;
    std::vector<std::string> wears;
    FIELDS(catalog, wears)

    std::optional<Game::Scripts::CharactersModule::SkinSetter> setter;
};

} // namespace Showroom
