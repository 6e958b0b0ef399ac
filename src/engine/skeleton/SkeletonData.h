#pragma once

#include "engine/draw/Material.h"
#include "engine/draw/Sprite.h"
#include "engine/skeleton/Rig.h"

namespace Engine {

/// A skeleton file, shared by all dolls that use it: `Resources::Load<SkeletonData>("doll")`.
/// It is read when it is first needed, and what was read is kept.
class SkeletonData : public Asset {
public:
    /// The file's text. Once it has been read, it may be emptied to save memory.
    std::string source;

    /// Never none: for a file that cannot be read there is a stand-in without skins and animations, and a
    /// message unless `quiet`. The source stays as it is.
    const std::shared_ptr<const Rig>& GetRig(bool quiet = false);
    /// False for a stand-in.
    bool IsReadable() { return GetRig() && readable; }

    /// A picture of the rig, loaded when it is shown first.
    const Sprite* SpriteOf(int picture) {
        const Sprite* known = sprites[picture].Get();
        return known ? known : LoadSprite(picture);
    }

    /// Pictures of one kind share a material, named after the folder below the pack: "hair", "dress". It
    /// stands for them when a doll draws them with another one. None when there is no such kind.
    Ref<Material> FindMaterial(std::string_view name);
    Ref<Material> MaterialOf(int picture) { return FindMaterial(KindOf(GetRig()->pictures[picture])); }

private:
    const Sprite* LoadSprite(int picture);
    static std::string_view KindOf(std::string_view picture);

    std::shared_ptr<const Rig> rig;
    bool readable = true;
    std::vector<Ref<Sprite>> sprites;
    std::map<std::string, std::unique_ptr<Material>, std::less<>> materials;
};

} // namespace Engine
