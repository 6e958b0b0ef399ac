/*
 * Loads the way of a ride by the enum name of its kind, so an activity and a place of the same
 * name share one.
 */
#include "location/life/states/PathData.h"

namespace Location::DtataPathLoading {

SETTINGS(PathData, SettingsAsset)

static Ref<PathData> Load(std::string_view kind) {
    return Resources::Load<PathData>(Text("PathDatas/", kind));
}

Ref<PathData> PathDataLoader::GetPathData(ActivityType kind) { return Load(Engine::EnumName(kind)); }
Ref<PathData> PathDataLoader::GetPathData(TakerType kind) { return Load(Engine::EnumName(kind)); }

} // namespace Location::DtataPathLoading
