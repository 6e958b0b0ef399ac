#include "characters/looks/SkinController.h"

#include "characters/looks/Fliper.h"
#include "characters/looks/SkinVariantSetter.h"
#include "foundation/records/SaveSystem.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkinController, Component, EquipItemTypes, Reload, Flip, ResetFlip, SetSortingLayer,
          SetSortingOrder, LoadSkin, SaveSkin)
COMPONENT(SkinControllerInitializer, Component, Initialization)

using Saved = SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

/// The body for a head: the first whose tone is in the head's name.
static std::string BodyFor(const std::string& head) {
    for (const char* tone : {"brown", "dark", "light", "middle"})
        if (head.find(tone) != std::string::npos) return Text("body/", tone);
    return "body/white";
}

static void Wear(CharacterSkin& skin, Slot slot, const std::string& name) {
    for (SkinSlot& worn : skin.SkinSlots())
        if (worn.Slot() == slot) {
            worn.SkinName = name;
            return;
        }
    skin.SkinSlots().emplace_back(slot, name); // her record lost this slot to damage
}

void SkinController::OnCreated() {
    if (CharacterType == Character::Avatar && !skin) LoadSkin(skinIndex);
}

void SkinController::SetSkin(std::shared_ptr<CharacterSkin> to) {
    skin = std::move(to);
    skinIndex = skin ? skin->ID() : 0;
}

void SkinController::Equip(CharacterSkin& skin, const std::string& itemSkin, ItemType itemType) {
    if (itemType == ItemType::Skin) {
        Wear(skin, Slot::Head, itemSkin);
        Wear(skin, Slot::Body, BodyFor(itemSkin));
        return;
    }
    Slot slot{}; // its number differs from the kind's, its name does not
    if (!Engine::EnumFromName(Engine::EnumName(itemType), slot))
        throw std::invalid_argument(Text("no slot takes ", Engine::EnumName(itemType)));
    Wear(skin, slot, itemSkin);
}

void SkinController::EquipItemTypes() {
    for (const Equipment& equipment : equipments) Equip(equipment.SkeletonSkin, equipment.ItemType);
}

void SkinController::ApplySkin(const std::vector<std::string>& extra) {
    Get<SkinVariantSetter>()->SetSkinVariant(CharacterType, skin, extra);
}

void SkinController::SetStanding(StandingPose pose) {
    ChangeStandingTo(*skin, pose);
    ApplySkin();
}

void SkinController::Reload() {
    ChangeStandingTo(*skin, StandingPose::Front);
    EquipItemTypes();
    ApplySkin();
    ResetFlip();
}

void SkinController::Flip() { Get<Fliper>()->Flip(*skin); }
void SkinController::ResetFlip() { Get<Fliper>()->ResetFlip(); }

void SkinController::SetMaskInteraction(Engine::MaskInteraction mask) {
    Get<Engine::Renderer>()->mask = mask;
}
void SkinController::SetSortingLayer(const std::string& layer) { Get<Engine::Sorted>()->SetLayer(layer); }
void SkinController::SetSortingOrder(int order) { Get<Engine::Sorted>()->SetOrder(order); }

void SkinController::LoadSkin(int id) { SetSkin(Saved::Load().GetSkinByID(id)->Clone()); }

void SkinController::SaveSkin() {
    SaveModule::CharactersSkinsSave dolls = Saved::Load();
    dolls.ReplaceOrAddSkin(skin);
    Saved::Save(dolls);
}

void SkinControllerInitializer::OnStarted() {
    if (type == InitializationType::OnStart) Initialization();
}

void SkinControllerInitializer::Initialization() {
    SkinController& skins = *Get<SkinController>();
    for (const InitializationParts part : parts) switch (part) {
        case InitializationParts::EquipItemTypes:
            skins.EquipItemTypes();
            break;
        case InitializationParts::Flip:
            skins.Flip();
            break;
        case InitializationParts::FrontStanding:
            skins.SetStanding(StandingPose::Front);
            break;
        case InitializationParts::ApplySkin:
            skins.ApplySkin();
            break;
        }
}

} // namespace Game::Scripts::CharactersModule
