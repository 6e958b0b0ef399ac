#include "characters/looks/Equipers.h"

#include "engine/Engine.h"

namespace Game::Scripts::CharactersModule {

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

void EquipSlot(CharacterSkin& skin, const std::string& itemSkin, ItemType itemType) {
    Slot slot{}; // its number differs from the kind's, its name does not
    if (!Engine::EnumFromName(Engine::EnumName(itemType), slot))
        throw std::invalid_argument(Text("no slot takes ", Engine::EnumName(itemType)));
    Wear(skin, slot, itemSkin);
}

void SkinEquiper::Equip(CharacterSkin& skin, const std::string& head) const {
    Wear(skin, Slot::Head, head);
    Wear(skin, Slot::Body, BodyFor(head));
}

} // namespace Game::Scripts::CharactersModule
