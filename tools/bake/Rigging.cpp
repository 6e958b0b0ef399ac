#include "Rigging.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <pugixml.hpp>

using Engine::Text;
using Engine::Value;
using Engine::Vec2;

namespace Bake {

constexpr float usualMix = 0.15f; // s in which one move goes over into the next

namespace {

/// [x, y] or [x, y, angle].
Engine::BonePose PoseOf(const Value& place, Facing facing) {
    const auto number = [&](size_t i) { return i < place.items.size() ? float(place.items[i].number) : 0; };
    return {InWorld({number(0), number(1)}, facing), TurnInWorld(number(2), facing)};
}

void AddBone(Engine::Rig& rig, const Value& value, Facing facing, const std::filesystem::path& file) {
    Engine::Bone bone;
    if (const Value* name = value.Find("bone")) bone.name = name->text;
    if (const Value* parent = value.Find("parent")) {
        bone.parent = rig.FindBone(parent->text);
        if (bone.parent < 0) Warn(file, value.line, Text("no earlier bone \"", parent->text, "\""));
    }
    const bool oneView = rig.views.size() == 1;
    for (size_t view = 0; view < rig.views.size(); ++view) {
        const std::string word = oneView ? "at" : rig.views[view];
        const Value* place = value.Find(word);
        if (place && place->items.size() >= 2)
            bone.rest[view] = PoseOf(*place, facing);
        else if (place || !oneView)
            Warn(file, value.line, Text(bone.name, " needs a place for \"", word, "\""));
    }
    rig.bones.push_back(bone);
}

/// Adds the slot when it is named first.
int SlotCalled(Engine::Rig& rig, const Value& name, const Value* follows, const std::filesystem::path& file) {
    const int known = rig.FindSlot(name.text);
    if (known >= 0) return known;
    const Value* followed = follows ? follows->Find(name.text) : nullptr;
    const int bone = rig.FindBone(followed ? followed->text : name.text);
    if (bone < 0) Warn(file, name.line, Text("no bone for the slot \"", name.text, "\""));
    rig.slots.push_back({name.text, std::max(bone, 0), name.text});
    return int(rig.slots.size()) - 1;
}

/// Turns it round about the joint.
void Mirror(Picture& picture) {
    for (int y = 0; y < picture.height; ++y) {
        auto* row = reinterpret_cast<uint32_t*>(picture.rgba.data()) + size_t(y) * picture.width;
        std::reverse(row, row + picture.width);
    }
    picture.left = -(picture.left + float(picture.width) / picture.scale);
}

} // namespace

Vec2 InWorld(Vec2 drawn, Facing facing) {
    return Vec2{facing == Facing::Mirrored ? -drawn.x : drawn.x, -drawn.y} / unitsPerWorldUnit;
}

float TurnInWorld(float drawn, Facing facing) { return facing == Facing::Mirrored ? drawn : -drawn; }

Engine::Rig ReadBones(const std::filesystem::path& file, const std::vector<std::string>& views,
                      Facing facing) {
    const Value text = ReadJson(file);
    const Value *bones = text.Find("bones"), *slots = text.Find("slots"), *mix = text.Find("mix");
    if (!bones || bones->items.empty() || !slots)
        throw std::runtime_error(Text(file.string(), ": \"bones\" and \"slots\" are needed"));

    Engine::Rig rig;
    rig.views = views;
    rig.mix = mix ? float(mix->number) : usualMix;
    for (const Value& bone : bones->items) AddBone(rig, bone, facing, file);
    for (size_t view = 0; view < views.size(); ++view) {
        std::vector<int>& order = rig.orders[view].emplace_back();
        if (const Value* list = views.size() == 1 ? slots : slots->Find(views[view]))
            for (const Value& slot : list->items)
                order.push_back(SlotCalled(rig, slot, text.Find("follows"), file));
    }
    return rig;
}

int SlotOf(const Engine::Rig& rig, const std::string& group) {
    return rig.FindSlot(group.substr(0, group.find('.')));
}

std::vector<std::string> GroupsOf(const Engine::Rig& rig, std::string_view svg) {
    pugi::xml_document document;
    ParseDrawing(document, svg);
    std::vector<std::string> groups;
    for (const pugi::xml_node& group : document.document_element().children("g")) {
        const std::string id = groups.emplace_back(group.attribute("id").value());
        if (SlotOf(rig, id) < 0) FailAt(svg, group.offset_debug(), Text("no slot is called \"", id, "\""));
    }
    return groups;
}

DrawnPicture DrawPart(const Drawing& drawing, const std::string& group, float scale, Facing facing) {
    Picture picture = WithClearRim(drawing.Draw(group, scale));
    if (facing == Facing::Mirrored) Mirror(picture);
    const Drawing::Area bounds{picture.left, picture.top, float(picture.width) / picture.scale,
                               float(picture.height) / picture.scale};
    return {std::move(picture), bounds};
}

} // namespace Bake
