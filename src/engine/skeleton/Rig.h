#pragma once

#include "engine/maths/Maths.h"
#include "engine/skeleton/Skin.h"

#include <array>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// Where a bone stands in its parent: place in world units, turn in degrees against the clock, scale.
struct BonePose {
    Vec2 at;
    float turn = 0;
    Vec2 scale{1, 1};
};

/// A rig can be drawn from up to two sides; a doll has "front" and "3_4".
constexpr int maxViews = 2;
template <class T> using PerView = std::array<T, maxViews>;

struct Bone {
    std::string name;
    int parent = -1; ///< always an earlier bone
    PerView<BonePose> rest;
};

/// A place on a bone for one picture at a time.
struct Slot {
    std::string name;
    int bone = 0;
    std::string placeholder; ///< what it shows unless told otherwise; empty for nothing
};

/// A movement: values over time that are added to the rest pose, or multiplied with its scale.
struct RigAnimation {
    enum class Channel { Turn, Move, Scale };
    /// Between two keys runs the one cubic curve that fits their values and slopes. Two keys at one time make
    /// a corner or a jump.
    struct Key {
        float time = 0;
        Vec2 value; ///< a turn uses x only
        Vec2 slope; ///< change a second
    };
    struct Curve {
        int bone = 0;
        Channel channel = Channel::Turn;
        std::vector<Key> keys; ///< by time, at least one

        Vec2 At(float time) const;
    };
    /// What a slot shows from some moment on: "" its usual picture, "none" nothing.
    struct Show {
        float time = 0;
        int slot = 0;
        std::string placeholder;
    };
    /// Which of the rig's drawing orders holds from some moment on.
    struct Order {
        float time = 0;
        int order = 0;
    };
    struct Event {
        float time = 0;
        std::string name;
    };

    std::string name;
    float length = 0; ///< seconds
    PerView<std::vector<Curve>> curves;
    std::vector<Show> shows; ///< by time, as are the next two
    std::vector<Order> orders;
    std::vector<Event> events;
};

/// Everything about a skeleton that does not change while it moves. It is read once and shared by all dolls.
/// Looking up a name that is not there gives -1 or nothing.
class Rig {
public:
    std::vector<std::string> views{"front"};
    float mix = 0; ///< seconds in which one animation goes over into the next
    std::vector<Bone> bones;
    std::vector<Slot> slots;
    PerView<std::vector<std::vector<int>>>
        orders;                        ///< slots from back to front; the first order is the usual one
    std::vector<std::string> pictures; ///< names in the picture pack; a picture's pivot lies on the bone
    std::vector<std::shared_ptr<const Skin>> skins;
    std::vector<RigAnimation> animations;
    PerView<std::vector<BonePose>> restPoses; ///< of all bones; `Finish` gathers them

    int FindBone(std::string_view name) const;
    int FindSlot(std::string_view name) const;
    std::shared_ptr<const Skin> FindSkin(std::string_view name) const;
    const RigAnimation* FindAnimation(std::string_view name) const;
    /// Shown under every other skin; may be none.
    std::shared_ptr<const Skin> DefaultSkin() const { return FindSkin("default"); }

    /// Call once when everything is in: completes the drawing orders, and lets skins and animations be found.
    void Finish();

private:
    std::map<std::string, int, std::less<>> skinNames, animationNames;
};

} // namespace Engine
