#pragma once

#include "characters/looks/SkinHandler.h"
#include "characters/looks/SkinProviders.h"

namespace Game::Scripts::CharactersModule {

/// Dresses a skeleton, in the world or in the UI, piece by piece. Of two that cover the same, the later is
/// seen.
class ISkinSetter {
public:
    virtual ~ISkinSetter() = default;

    /// A name that the skeleton does not know is logged and left out.
    virtual void SetSkin(const std::string& name) = 0;
    /// Shows what has been set since the last time; after none, the doll wears nothing.
    virtual void ApplySkin() = 0;
    /// Back to the usual materials.
    virtual void ReleaseAllSkins() = 0;
};

/// The usual one: what the catalogue lists is drawn with its own materials.
///
///     SkinSetter setter(doll, CharactersSkeletonDataAssetLoader::GetSkinsCatalog(character));
///     for (const std::string& name : skin->GetAllSkinNames()) setter.SetSkin(name);
///     setter.ApplySkin();
class SkinSetter : public ISkinSetter {
public:
    explicit SkinSetter(Ref<Engine::SkeletonPlayer> skeleton, Ref<Catalog> catalog = {});
    SkinSetter(SkinHandler skinHandler, std::shared_ptr<ISkinProvider> skinProvider);

    void SetSkin(const std::string& name) override;
    void ApplySkin() override;
    void ReleaseAllSkins() override;

private:
    void ApplyMaterials(const SkinData& data);

    SkinHandler skinHandler;
    std::shared_ptr<ISkinProvider> skinProvider;
    std::vector<Ref<SkinData>> skinDatas; ///< borrowed from it
    std::shared_ptr<Engine::Skin> skin;
};

/// One that knows no catalogue and leaves the skeleton's materials alone. An unknown name is an error here.
class DefaultSkinSetter : public ISkinSetter {
public:
    explicit DefaultSkinSetter(Ref<Engine::SkeletonPlayer> skeleton) : skinHandler(std::move(skeleton)) {}

    void SetSkin(const std::string& name) override;
    void ApplySkin() override { skinHandler.ApplySkin(std::exchange(skin, nullptr)); }
    void ReleaseAllSkins() override {}

private:
    SkinHandler skinHandler;
    std::shared_ptr<Engine::Skin> skin;
};

} // namespace Game::Scripts::CharactersModule
