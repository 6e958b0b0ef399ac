#pragma once

#include "characters/dolls/Character.h"
#include "characters/looks/Equipers.h"
#include "characters/looks/StandingPose.h"
#include "engine/draw/Renderer.h"
#include "engine/skeleton/Skin.h"

namespace Game::Scripts::CharactersModule {

class Fliper;
class SkinVariantSetter;

/// What a doll wears, to be changed piece by piece. It stands with the doll's skeleton on one object and
/// brings what it needs. Changes are seen after `ApplySkin` and kept after `SaveSkin`.
///
///     skins->Equip("hats/red_cap", ItemType::Hat);
///     skins->ApplySkin();
class SkinController : public Component {
public:
    using Needs = Engine::Companions<SkinVariantSetter, Fliper>;

    /// Something that this doll always wears; "null" for nothing.
    struct Equipment {
        ::ItemType ItemType{};
        std::string SkeletonSkin = "null";
        FIELDS(Engine::As(ItemType, "itemType"), SkeletonSkin)
    };

    CharactersModule::Character CharacterType = CharactersModule::Character::Avatar;
    /// `Equip` leaves a kind to the first of these that is for it.
    std::vector<std::shared_ptr<const ItemTypeEquiper>> customItemTypeEquipers{
        std::make_shared<SkinEquiper>()};

    /// The record itself, not a copy.
    const std::shared_ptr<CharacterSkin>& Skin() const { return skin; }
    void SetSkin(std::shared_ptr<CharacterSkin> to);
    /// The record's id.
    int SkinIndex() const { return skinIndex; }

    /// Changes the record. `ItemType::Skin` takes a head and finds the body of the same tone.
    void Equip(const std::string& itemSkin, ItemType itemType);
    /// The same for a record that nobody wears, in the usual way.
    static void Equip(CharacterSkin& skin, const std::string& itemSkin, ItemType itemType);
    /// Puts on what this doll always wears.
    void EquipItemTypes();
    /// Dresses the doll; `extra` is worn over the record, such as a thing in the hand.
    void ApplySkin(const std::vector<std::string>& extra = {});
    /// All that is on the skeleton now, in one; may be none.
    std::shared_ptr<const Engine::Skin> GetSkin() const;
    /// For a doll who stays as she is: she gets a skin of her own with every slot at rest, and what nobody
    /// uses any more is freed. Her pictures lie in one atlas anyway.
    void Repack();
    /// Dresses her as well.
    void SetStanding(StandingPose pose);
    /// Dresses her anew, seen from the front.
    void Reload();

    /// For a doll that has turned to the right, and back; again after each `ApplySkin`.
    void Flip();
    void ResetFlip();

    void SetMaskInteraction(Engine::MaskInteraction mask);
    void SetSortingLayer(const std::string& layer);
    void SetSortingOrder(int order);

    /// The player's doll of that id in the open club, or an empty record.
    void LoadSkin(int id);
    /// Among the player's dolls of the open club, at once.
    void SaveSkin();

protected:
    void OnCreated() override;

private:
    int skinIndex = 0;
    std::shared_ptr<CharacterSkin> skin;
    std::vector<Equipment> equipments;
    FIELDS(skinIndex, CharacterType, equipments)
};

/// Dresses a doll in some steps, at her start or when somebody calls.
class SkinControllerInitializer : public Component {
public:
    enum class InitializationType : std::int32_t { OnStart = 0, Custom = 1 };
    enum class InitializationParts : std::int32_t {
        EquipItemTypes = 1,
        Flip = 2,
        FrontStanding = 4,
        Repack = 8,
        ApplySkin = 16
    };

    void Initialization();

protected:
    void OnStarted() override;

private:
    void Run(InitializationParts part);

    InitializationType type = InitializationType::OnStart;
    std::vector<InitializationParts> parts{InitializationParts::EquipItemTypes,
                                           InitializationParts::ApplySkin, InitializationParts::Flip};
    FIELDS(type, parts)
};

} // namespace Game::Scripts::CharactersModule
