#include "minigames/drawing_art/find_the_doll/crowd/DollSkinSetterInspector.h"

#include "minigames/drawing_art/find_the_doll/crowd/GameBorders.h"

namespace ArtClub::FindTheDoll {

COMPONENT(DollSkinSetterInspector, Component)

Ref<Transform> DollSkinSetterInspector::CreateRandomDolls(int count) {
    for (int id = 0; id < count; ++id) CreateDoll(id, GameBorders::Instance->GetRandomPosition());
    return HandOverCrowd();
}

Ref<Transform> DollSkinSetterInspector::TutorialInit() {
    for (size_t id = 0; id < position.size(); ++id) CreateDoll(int(id), position[id]->Position());
    return HandOverCrowd();
}

void DollSkinSetterInspector::CreateDoll(int id, Vec3 at) {
    const Ref<DollController> doll = Engine::CopyAt(*dollTemplate, at, parent.Get());
    doll->dollMoving->SetPointsList(stayPoints);
    const Looks skin = dollSkinData->GetCharacterSkin(id);
    doll->dollSkinSetter->EquipNewSkin(*skin);
    AfterEquip.Raise(HeadSkin(*skin)); // after dressing, so that the head has her pose
    dolls.push_back(doll);
}

Ref<Transform> DollSkinSetterInspector::HandOverCrowd() {
    clickHandler->SetDolls(dolls);
    return dolls.at(0)->transform;
}

void DollSkinSetterInspector::RemoveDolls() {
    for (const auto& doll : dolls) Engine::Destroy(doll->object);
    dolls.clear();
    clickHandler->ForgetDolls();
}

void DollSkinSetterInspector::Cheer() {
    for (const auto& doll : dolls) doll->dollAnimation->Cheer();
}

std::vector<Ref<DollController>> DollSkinSetterInspector::Sought() const {
    auto sought = dolls;
    std::erase_if(sought, [](const auto& doll) { return !doll || !doll->dollClickHandler->IsActive(); });
    return sought;
}

Looks DollSkinSetterInspector::HeadSkin(const CharacterSkin& skin) const {
    std::vector<SkinSlot> head;
    for (const Slot kind : slotsForHead) {
        const auto worn = std::ranges::find(skin.SkinSlots(), kind, &SkinSlot::Slot);
        if (worn != skin.SkinSlots().end()) head.push_back(*worn);
    }
    return std::make_shared<CharacterSkin>(skin.ID(), skin.Name(), std::move(head));
}

} // namespace ArtClub::FindTheDoll
