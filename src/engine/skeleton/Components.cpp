#include "engine/skeleton/SkeletonData.h"

namespace Engine {

COMPONENT_LIST(RegisterSkeletonComponents, WorldSkeleton, UiSkeleton, BoneFollower, RootMotion)

void RegisterSkeletons() {
    RegisterSkeletonComponents();
    Resources::AddKind<SkeletonData>(
        {.make = [](const std::string& path) -> Asset* {
             std::optional<std::string> text = Content::Read(Text("skeletons/", path, ".txt"));
             if (!text) return nullptr;
             auto* data = new SkeletonData;
             data->source = std::move(*text);
             return data;
         },
         .list =
             [](const std::string& folder) {
                 std::vector<std::string> paths = Content::List("skeletons", ".txt");
                 std::erase_if(paths, [&](const std::string& path) { return !path.starts_with(folder); });
                 return paths;
             },
         .standIn = [](const std::string& path) -> Asset* {
             auto* data = new SkeletonData;
             data->path = path;
             data->GetRig(true);
             return data;
         }});
}

} // namespace Engine
