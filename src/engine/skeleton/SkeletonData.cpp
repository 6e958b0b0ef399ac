#include "engine/skeleton/SkeletonData.h"

#include "engine/device/Log.h"
#include "engine/skeleton/RigText.h"

namespace Engine {
namespace {

constexpr int maxMessages = 5; // of one file; more would only hide the first

/// One bone with a picture that does not exist, for which the picture's own stand-in is drawn.
std::shared_ptr<const Rig> StandIn(const std::string& path) {
    auto rig = std::make_shared<Rig>();
    rig->bones.push_back({"root"});
    rig->slots.push_back({"missing", 0, "missing"});
    rig->pictures.push_back(Text("the skeleton ", path));
    auto skin = std::make_shared<Skin>("default");
    skin->Add({0, "missing", "missing", {0, 0}});
    rig->skins = {skin, std::make_shared<Skin>("null")};
    rig->Finish();
    return rig;
}

} // namespace

const std::shared_ptr<const Rig>& SkeletonData::GetRig(bool quiet) {
    if (rig) return rig;
    int messages = 0;
    rig = ReadRig(source, [&](int line, const std::string& problem) {
        if (!quiet && ++messages <= maxMessages)
            Log::Error(Text("skeletons/", path, ".txt:", line, ": ", problem));
    });
    readable = rig && !rig->slots.empty(); // else nothing of it could ever be seen
    if (!readable) rig = StandIn(path);
    sprites.resize(rig->pictures.size());
    return rig;
}

const Sprite* SkeletonData::LoadSprite(int picture) {
    sprites[picture] = Resources::Load<Sprite>(GetRig()->pictures[picture]);
    return sprites[picture].Get();
}

std::string_view SkeletonData::KindOf(std::string_view picture) {
    size_t start = picture.find('/') + 1;
    return picture.substr(start, picture.find('/', start) - start);
}

Ref<Material> SkeletonData::FindMaterial(std::string_view name) {
    if (materials.empty())
        for (const std::string& picture : GetRig()->pictures) {
            auto [entry, isNew] = materials.try_emplace(std::string(KindOf(picture)));
            if (!isNew) continue;
            entry->second = std::make_unique<Material>();
            entry->second->path = entry->first;
        }
    auto found = materials.find(name);
    return found == materials.end() ? nullptr : found->second.get();
}

} // namespace Engine
