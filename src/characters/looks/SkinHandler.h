#pragma once

#include "engine/skeleton/SkeletonPlayer.h"

namespace Game::Scripts::CharactersModule {

/// A skeleton, in the world or in the UI, as those who dress it need it. Its materials are named after the
/// kinds of its pictures: "hair", "dress".
class SkinHandler {
public:
    explicit SkinHandler(Ref<Engine::SkeletonPlayer> skeleton) : skeleton(std::move(skeleton)) {}

    /// None when the skeleton has no such skin.
    std::shared_ptr<const Engine::Skin> GetSkin(std::string_view name) const {
        return skeleton->GetRig().FindSkin(name);
    }
    /// Of the same kind, the one whose name begins most like that: "front_head/front_dark_round" for
    /// "front_head/front_dark_oval". None when there is no such kind.
    std::shared_ptr<const Engine::Skin> GetSkinLike(std::string_view name) const;
    void ApplySkin(std::shared_ptr<const Engine::Skin> skin) { skeleton->SetSkin(std::move(skin)); }

    /// Draws all pictures of that kind with `custom`. A kind that the skeleton lacks is logged.
    void ApplyMaterial(std::string_view originalName, Ref<Engine::Material> custom);
    /// That kind is drawn as usual again.
    void CancelMaterial(std::string_view originalName);
    void ClearAllMaterials();

private:
    Ref<Engine::Material> GetMaterial(std::string_view name) const;

    Ref<Engine::SkeletonPlayer> skeleton;
};

} // namespace Game::Scripts::CharactersModule
