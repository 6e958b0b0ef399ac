/*
 * Edits a doll's clothing record and passes it to SkinVariantSetter, which puts it on the
 * skeleton. Equip and EquipItemTypes change the record alone, so ApplySkin has to follow before
 * the change is seen. Equipping, standing and flipping use the record unchecked and need one to be
 * set first. SkinControllerInitializer runs a list of such steps on the controller of its object.
 */
#include "characters/looks/SkinController.h"

#include "characters/looks/Fliper.h"
#include "characters/looks/SkinVariantSetter.h"
#include "foundation/records/SaveSystem.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkinController, Component, EquipItemTypes, Reload, Repack, Flip, ResetFlip, SetSortingLayer,
          SetSortingOrder, LoadSkin, SaveSkin)
COMPONENT(SkinControllerInitializer, Component, Initialization)

using Saved = SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

void SkinController::OnCreated() {
    // A record that is already there stays. Other characters start without one and wait for
    // SetSkin or LoadSkin.
    if (CharacterType == Character::Avatar && !skin) LoadSkin(skinIndex);
}

void SkinController::SetSkin(std::shared_ptr<CharacterSkin> to) {
    skin = std::move(to);
    // Keeps the index in step with the record; 0 stands for no record.
    skinIndex = skin ? skin->ID() : 0;
}

void SkinController::Equip(const std::string& itemSkin, ItemType itemType) {
    // The first match ends the search. Skin has an equiper by default, so another for Skin has to
    // stand before it to be used.
    for (const auto& equiper : customItemTypeEquipers)
        if (equiper->ItemType() == itemType) return equiper->Equip(*skin, itemSkin);
    EquipSlot(*skin, itemSkin, itemType);
}

// No doll is involved, so customItemTypeEquipers is not asked.
void SkinController::Equip(CharacterSkin& skin, const std::string& itemSkin, ItemType itemType) {
    if (itemType == ItemType::Skin)
        SkinEquiper().Equip(skin, itemSkin);
    else
        EquipSlot(skin, itemSkin, itemType);
}

void SkinController::EquipItemTypes() {
    for (const Equipment& equipment : equipments) Equip(*skin, equipment.SkeletonSkin, equipment.ItemType);
}

void SkinController::ApplySkin(const std::vector<std::string>& extra) {
    Get<SkinVariantSetter>()->SetSkinVariant(CharacterType, skin, extra);
}

std::shared_ptr<const Engine::Skin> SkinController::GetSkin() const {
    return Get<SkinVariantSetter>()->CurrentSkin();
}

void SkinController::Repack() {
    const auto worn = GetSkin();
    if (!worn) return;
    // Works on a copy, because the worn skin is handed out as const and must keep its name and
    // content.
    const auto repacked = std::make_shared<Engine::Skin>(*worn);
    repacked->name = "repackedNew";
    Engine::SkeletonPlayer& doll = *Get<Engine::SkeletonPlayer>();
    doll.SetSkin(repacked);
    // A step of zero, so the animation does not move on.
    doll.Advance(0);
    Resources::UnloadUnused();
}

void SkinController::SetStanding(StandingPose pose) {
    ChangeStandingTo(*skin, pose);
    ApplySkin();
}

// The pose and the fixed equipment go into the record before it is applied. ResetFlip works on the
// skeleton instead, so it comes after the new skin is on.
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

// The doll wears a clone, so later edits get into the save through SaveSkin.
void SkinController::LoadSkin(int id) { SetSkin(Saved::Load().GetSkinByID(id)->Clone()); }

// Reads the save again and writes it back whole with this record put in.
void SkinController::SaveSkin() {
    SaveModule::CharactersSkinsSave dolls = Saved::Load();
    dolls.ReplaceOrAddSkin(skin);
    Saved::Save(dolls);
}

void SkinControllerInitializer::OnStarted() {
    if (type == InitializationType::OnStart) Initialization();
}

void SkinControllerInitializer::Initialization() {
    // The list's order counts: the default flips last, since Flip changes the skeleton that
    // ApplySkin has dressed.
    for (const InitializationParts part : parts) Run(part);
}

void SkinControllerInitializer::Run(InitializationParts part) {
    SkinController& skins = *Get<SkinController>();
    switch (part) {
    case InitializationParts::EquipItemTypes:
        return skins.EquipItemTypes();
    case InitializationParts::Flip:
        return skins.Flip();
    case InitializationParts::FrontStanding:
        return skins.SetStanding(StandingPose::Front);
    case InitializationParts::Repack:
        return skins.Repack();
    case InitializationParts::ApplySkin:
        return skins.ApplySkin();
    }
    // Steps are listed, not combined as bits: 17, the sum of EquipItemTypes and ApplySkin, matches
    // no case and ends here.
    throw std::out_of_range(Text("dressing has no step ", int(part)));
}

} // namespace Game::Scripts::CharactersModule
