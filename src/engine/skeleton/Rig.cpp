#include "engine/skeleton/Rig.h"

#include <numeric>

namespace Engine {
namespace {

template <class List> int IndexOf(const List& list, std::string_view name) {
    for (size_t i = 0; i < list.size(); ++i)
        if (list[i].name == name) return int(i);
    return -1;
}

} // namespace

Vec2 RigAnimation::Curve::At(float time) const {
    const Key* from = keys.data();
    const Key* last = from + keys.size() - 1;
    if (time < from->time) return from->value;
    while (from != last && from[1].time <= time) ++from;
    if (from == last) return last->value;
    const Key& to = from[1];
    float span = to.time - from->time, t = (time - from->time) / span, t2 = t * t, t3 = t2 * t;
    return from->value + (to.value - from->value) * (3 * t2 - 2 * t3) +
           from->slope * (span * (t - 2 * t2 + t3)) + to.slope * (span * (t3 - t2));
}

int Rig::FindBone(std::string_view name) const { return IndexOf(bones, name); }
int Rig::FindSlot(std::string_view name) const { return IndexOf(slots, name); }

std::shared_ptr<const Skin> Rig::FindSkin(std::string_view name) const {
    auto found = skinNames.find(name);
    return found == skinNames.end() ? nullptr : skins[found->second];
}

const RigAnimation* Rig::FindAnimation(std::string_view name) const {
    auto found = animationNames.find(name);
    return found == animationNames.end() ? nullptr : &animations[found->second];
}

void Rig::Finish() {
    size_t orderCount = std::max<size_t>({1, orders[0].size(), orders[1].size()});
    for (auto& ofView : orders) {
        if (ofView.empty()) {
            ofView.emplace_back(slots.size());
            std::iota(ofView[0].begin(), ofView[0].end(), 0);
        }
        ofView.resize(orderCount, std::vector<int>(ofView[0]));
    }
    for (int view = 0; view < maxViews; ++view) {
        restPoses[view].clear();
        for (const Bone& bone : bones) restPoses[view].push_back(bone.rest[view]);
    }
    skinNames.clear();
    animationNames.clear();
    for (size_t i = 0; i < skins.size(); ++i) skinNames.emplace(skins[i]->name, int(i));
    for (size_t i = 0; i < animations.size(); ++i) animationNames.emplace(animations[i].name, int(i));
}

} // namespace Engine
