#pragma once

#include "foundation/Kinds.h"

namespace Location::DtataPathLoading {

/// The way that a doll rides, through points of the world.
///
///     { "PathData": { "path": [[-3, -4], [2, -5], [6, -4]] } }
class PathData : public SettingsAsset {
public:
    std::vector<Vec3> path;
    FIELDS(path)
};

/// From `content/settings/PathDatas`, by the name of the kind. None for a kind without one.
namespace PathDataLoader {
Ref<PathData> GetPathData(ActivityType kind);
Ref<PathData> GetPathData(TakerType kind);
} // namespace PathDataLoader

} // namespace Location::DtataPathLoading
