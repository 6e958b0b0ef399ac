#include "engine/skeleton/SkeletonData.h"

namespace Engine {

COMPONENT_LIST(RegisterSkeletonComponents, WorldSkeleton, UiSkeleton, BoneFollower)

void RegisterSkeletons() {
    RegisterSkeletonComponents();
    Resources::AddKind<SkeletonData>(
        {[](const std::string& path) -> Asset* {
             std::optional<std::string> text = Content::Read(Text("skeletons/", path, ".txt"));
             if (!text) return nullptr;
             auto* data = new SkeletonData;
             data->source = std::move(*text);
             return data;
         },
         [](const std::string& folder) {
             std::vector<std::string> paths = Content::List("skeletons", ".txt");
             std::erase_if(paths, [&](const std::string& path) { return !path.starts_with(folder); });
             return paths;
         }});
}

} // namespace Engine
