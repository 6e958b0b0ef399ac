#pragma once

#include "engine/scene/Asset.h"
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

private:
    std::shared_ptr<const Rig> rig;
};

} // namespace Engine
