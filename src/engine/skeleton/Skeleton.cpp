#include "engine/skeleton/Skeleton.h"

namespace Engine {

Skeleton::Skeleton(std::shared_ptr<const Rig> ofRig)
    : rig(std::move(ofRig)), defaultSkin(rig->DefaultSkin()) {
    const size_t slots = rig->slots.size();
    pictures.resize(slots, -1);
    posedPictures.resize(slots, asWorn);
    colors.resize(slots);
    placeholders.resize(slots);
    lookedUp.resize(slots);
    places.resize(rig->bones.size());
    ResetPose();
    Place();
    SlotsToSetup();
}

void Skeleton::SetSkin(std::shared_ptr<const Skin> newSkin) {
    skin = std::move(newSkin);
    if (skin && skin->view >= 0 && skin->view < int(rig->views.size())) view = skin->view;
    LookUpPictures();
}

void Skeleton::SlotsToSetup() {
    for (size_t i = 0; i < placeholders.size(); ++i) placeholders[i] = rig->slots[i].placeholder;
    std::ranges::fill(colors, Color());
    LookUpPictures();
}

void Skeleton::Show(int slot, std::string_view placeholder) {
    if (!Has(slot)) return;
    placeholders[slot] = placeholder;
    pictures[slot] = PictureOf(slot, placeholder);
}

const SkinEntry* Skeleton::Shown(int slot) const {
    return Has(slot) ? Find(slot, placeholders[slot]) : nullptr;
}

void Skeleton::SetSlotColor(std::string_view slot, Color color) {
    if (int number = rig->FindSlot(slot); number >= 0) colors[number] = color;
}

void Skeleton::SetSlotAlpha(std::string_view slot, float alpha) {
    if (int number = rig->FindSlot(slot); number >= 0) colors[number].a = alpha;
}

void Skeleton::HideBetween(std::string_view first, std::string_view end) {
    hiddenFrom = rig->FindSlot(first);
    hiddenUntil = rig->FindSlot(end);
    if (hiddenFrom < 0 || hiddenUntil < 0) hiddenFrom = hiddenUntil = -1;
}

void Skeleton::ResetPose() {
    pose = rig->restPoses[view];
    std::ranges::fill(posedPictures, asWorn);
    order = 0;
}

void Skeleton::PoseSlot(const RigAnimation::Show& show) {
    int& posed = posedPictures[show.slot];
    posed = asWorn;
    if (show.placeholder.empty()) return;
    LookedUp& known = lookedUp[show.slot];
    if (known.show != &show) known = {&show, PictureOf(show.slot, show.placeholder)};
    // What a skin has no such picture for keeps its usual one: not all eyes can close.
    if (known.picture >= 0 || show.placeholder == "none") posed = known.picture;
}

void Skeleton::Place() {
    for (size_t i = 0; i < pose.size(); ++i) {
        const BonePose& own = pose[i];
        BonePlace place{{own.scale.x, 0}, {0, own.scale.y}, own.at};
        if (own.turn != 0) {
            const float turn = Radians(own.turn), c = std::cos(turn), s = std::sin(turn);
            place.right = Vec2{c, s} * own.scale.x;
            place.up = Vec2{-s, c} * own.scale.y;
        }
        int parent = rig->bones[i].parent;
        if (parent < 0 && mirrored) {
            place.right.x *= -1;
            place.up.x *= -1;
            place.at.x *= -1;
        }
        if (parent >= 0) {
            const BonePlace& base = places[parent];
            place = {base.right * place.right.x + base.up * place.right.y,
                     base.right * place.up.x + base.up * place.up.y, base * place.at};
        }
        places[i] = place;
    }
}

const SkinEntry* Skeleton::Find(int slot, std::string_view placeholder) const {
    if (placeholder.empty() || (skin && skin->Hides(slot))) return nullptr;
    const SkinEntry* found = skin ? skin->Find(slot, placeholder) : nullptr;
    return found || !defaultSkin ? found : defaultSkin->Find(slot, placeholder);
}

int Skeleton::PictureOf(int slot, std::string_view placeholder) const {
    const SkinEntry* entry = Find(slot, placeholder);
    int picture = entry ? entry->pictures[view] : -1;
    return picture < int(rig->pictures.size()) ? picture : -1; // a skin of another rig may count further
}

void Skeleton::LookUpPictures() {
    for (size_t i = 0; i < pictures.size(); ++i) pictures[i] = PictureOf(int(i), placeholders[i]);
    std::ranges::fill(lookedUp, LookedUp());
}

} // namespace Engine
