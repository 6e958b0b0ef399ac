#include "location/core/doll/PersonagePropsController.h"

#include "characters/looks/SkinController.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {

COMPONENT(PersonagePropsController, Component)

void PersonagePropsController::OnCreated() {
    for (Prop& prop : std::exchange(clubProps, {})) props.push_back(std::move(prop));
}

void PersonagePropsController::SetProps(ActivityType kind, int id) {
    if (kind == ActivityType::OVOID_BALL) id = 0; // all rugby balls look the same in her hands
    for (const Prop& prop : props)
        if (std::ranges::count(prop.items, kind)) return Wear(prop, id);
}

void PersonagePropsController::SetProps(TakerType kind, int id) {
    for (const Prop& prop : props)
        if (std::ranges::count(prop.places, kind)) return Wear(prop, id);
}

bool PersonagePropsController::HasProps(TakerType kind) const {
    return std::ranges::any_of(props,
                               [=](const Prop& prop) { return std::ranges::count(prop.places, kind); });
}

void PersonagePropsController::Dress(std::vector<std::string> skins) {
    skins.insert(skins.begin(), lastingSkins.begin(), lastingSkins.end());
    personageController->skinsController->ApplySkin(skins);
    if (personageController->movementController->direction == 1) personageController->skinsController->Flip();
}

void PersonagePropsController::Wear(const Prop& prop, int id) {
    std::vector<std::string> skins = prop.skins;
    if (prop.eachSkinAlone && !skins.empty())
        skins = {prop.skins[size_t(std::clamp(id, 0, int(skins.size()) - 1))]};
    if (prop.staysOn) lastingSkins = std::exchange(skins, {});
    Dress(skins);
    Show(prop, id);
}

void PersonagePropsController::RemoveProps() { Dress({}); }

void PersonagePropsController::RemoveAllProps() {
    lastingSkins.clear();
    RemoveProps();
}

/// In each slot the picture of that number; slots with fewer keep theirs.
void PersonagePropsController::Show(const Prop& prop, int id) {
    if (id < 0) return;
    Engine::Skeleton& body =
        personageController->skinsController->Get<Engine::SkeletonPlayer>()->GetSkeleton();
    for (const std::string& name : prop.slots) {
        const int slot = body.GetRig().FindSlot(name);
        if (slot < 0) continue;
        std::vector<std::string> pictures;
        for (const std::string& skin : prop.skins)
            if (const auto worn = body.GetRig().FindSkin(skin))
                for (const auto& entry : worn->EntriesOf(slot)) pictures.push_back(entry.placeholder);
        if (size_t(id) < pictures.size()) body.Show(slot, pictures[size_t(id)]);
    }
}

void PersonagePropsController::AttachmentOff(ActivityType kind, int id) {
    memoriedPropsIndex = id;
    Engine::Skeleton& body =
        personageController->skinsController->Get<Engine::SkeletonPlayer>()->GetSkeleton();
    for (const Prop& prop : props)
        if (std::ranges::count(prop.items, kind))
            for (const std::string& name : prop.slots)
                if (const int slot = body.GetRig().FindSlot(name); slot >= 0) body.Show(slot, "");
}

void PersonagePropsController::AttachmentOn(ActivityType kind) { AttachmentOn(kind, memoriedPropsIndex); }

void PersonagePropsController::AttachmentOn(ActivityType kind, int id) {
    for (const Prop& prop : props)
        if (std::ranges::count(prop.items, kind)) Show(prop, id);
}

} // namespace Location
