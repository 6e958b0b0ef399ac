#pragma once

#include "characters/looks/Catalog.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace Game::Scripts::CharactersModule {

/// Dresses a skeleton, in the world or in the UI, piece by piece. Of two that cover the same, the later is
/// seen.
///
///     SkinSetter setter(doll, CharactersSkeletonDataAssetLoader::GetSkinsCatalog(character));
///     for (const std::string& name : skin->GetAllSkinNames()) setter.SetSkin(name);
///     setter.ApplySkin();
class SkinSetter {
public:
    explicit SkinSetter(Ref<Engine::SkeletonPlayer> skeleton, Ref<Catalog> catalog = {});

    /// A name that the skeleton does not know is logged and left out.
    void SetSkin(const std::string& name);
    /// Shows what has been set since the last time; after none, the doll wears nothing.
    void ApplySkin();
    /// Back to the usual materials.
    void ReleaseAllSkins();

private:
    Ref<Engine::SkeletonPlayer> skeleton;
    Ref<Catalog> catalog;
    std::vector<Ref<SkinData>> loaded;
    std::shared_ptr<Engine::Skin> skin;
};

} // namespace Game::Scripts::CharactersModule
