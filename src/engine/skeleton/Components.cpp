#include "engine/scene/Builder.h"
#include "engine/skeleton/SkeletonData.h"

namespace Engine {

COMPONENT_LIST(RegisterSkeletonComponents, WorldSkeleton, UiSkeleton, BoneFollower, RootMotion)

void RegisterSkeletons() {
    RegisterSkeletonComponents();
    Resources::AddKind<SkeletonData>(
        {[](const std::string& path) -> Asset* {
             auto* data = new SkeletonData;
             data->path = path;
             if (std::optional<std::string> text = Content::Read(Text("skeletons/", path, ".txt"))) {
                 data->source = std::move(*text);
             } else {
                 Log::Warning(
                     Text(Builder::WhoAsks(), "no skeleton \"", path, "\"; a plain shape stands in"));
                 data->GetRig(true);
             }
             return data;
         },
         [](const std::string& folder) {
             std::vector<std::string> paths = Content::List("skeletons", ".txt");
             std::erase_if(paths, [&](const std::string& path) { return !path.starts_with(folder); });
             return paths;
         }});
}

} // namespace Engine
