#pragma once

#include "engine/skeleton/Rig.h"

namespace Engine {

/// A bone's axes and place in the skeleton's own space.
struct BonePlace {
    Vec2 right{1, 0}, up{0, 1}, at;

    Vec2 operator*(Vec2 point) const { return right * point.x + up * point.y + at; }
    float Turn() const { return Degrees(std::atan2(right.y, right.x)); }
};

/// One doll's bones and slots as they are now. Names that the rig lacks are harmless.
class Skeleton {
public:
    explicit Skeleton(std::shared_ptr<const Rig> rig);

    const Rig& GetRig() const { return *rig; }

    /// Wears this skin, or none: then only the rig's default skin shows. Slots keep what they were told to
    /// show, now looked up in the new skin. A skin that names a side turns the skeleton to it.
    void SetSkin(std::shared_ptr<const Skin> skin);
    const std::shared_ptr<const Skin>& GetSkin() const { return skin; }
    int View() const { return view; }

    /// Every slot shows its own placeholder again, in full colour.
    void SlotsToSetup();
    /// Shows what the skin has under this placeholder; an empty text shows nothing.
    void Show(int slot, std::string_view placeholder);
    void Show(std::string_view slot, std::string_view placeholder) { Show(rig->FindSlot(slot), placeholder); }
    /// The entry that a slot shows now, or none.
    const SkinEntry* Shown(int slot) const;
    void SetSlotColor(std::string_view slot, Color color);
    void SetSlotAlpha(std::string_view slot, float alpha);
    Color SlotColor(int slot) const { return colors[slot]; }
    /// From now on, what is drawn from slot `first` up to slot `end` is not seen; `end` itself is. Two empty
    /// names show everything again.
    void HideBetween(std::string_view first, std::string_view end);

    bool mirrored = false; ///< left and right exchanged

    /// What is to be drawn in a slot, from the skin and the running animations.
    struct Drawn {
        int slot;
        int picture; ///< in the rig's list
        BonePlace place;
        Color color;
    };
    /// From back to front; slots that show nothing are left out.
    template <class Draw> void ForEachDrawn(Draw&& draw) const {
        const std::vector<int>& all = rig->orders[view][order];
        const auto gap = hiddenFrom < 0 ? all.end() : std::ranges::find(all, hiddenFrom);
        const auto afterGap = std::find(gap, all.end(), hiddenUntil);
        for (auto at = all.begin(); at != all.end(); ++at) {
            if (at == gap) at = afterGap;
            if (at == all.end()) break;
            const int slot = *at;
            const int picture = posedPictures[slot] == asWorn ? pictures[slot] : posedPictures[slot];
            if (picture < 0 || colors[slot].a <= 0) continue;
            draw(Drawn{slot, picture, places[rig->slots[slot].bone], colors[slot]});
        }
    }

    /// In the skeleton's own space, as of the last `Place`.
    const BonePlace& PlaceOf(int bone) const { return places[bone]; }

    // For the animation state: it writes the pose, then calls `Place`.
    std::vector<BonePose> pose;
    void ResetPose();
    void PoseSlot(const RigAnimation::Show& show);
    void PoseOrder(int newOrder) { order = newOrder; }
    void Place();

private:
    static constexpr int asWorn = -2; ///< the animations leave this slot as it is
    struct LookedUp {
        const RigAnimation::Show* show = nullptr;
        int picture = -1;
    };
    bool Has(int slot) const { return slot >= 0 && slot < int(pictures.size()); }
    const SkinEntry* Find(int slot, std::string_view placeholder) const;
    int PictureOf(int slot, std::string_view placeholder) const;
    void LookUpPictures();

    std::shared_ptr<const Rig> rig;
    std::shared_ptr<const Skin> skin, defaultSkin;
    int view = 0, order = 0;
    int hiddenFrom = -1, hiddenUntil = -1; // slots
    // For each slot. Every frame walks through the pictures of all, so these lie close together.
    std::vector<int> pictures, posedPictures;
    std::vector<Color> colors;
    std::vector<std::string> placeholders;
    std::vector<LookedUp> lookedUp; // the picture that an animation showed last
    std::vector<BonePlace> places;
};

} // namespace Engine
