#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

static std::vector<SkinSlot> EmptySlots() {
    std::vector<SkinSlot> slots;
    for (const auto& [name, number] : Engine::EnumNamesOf<Slot>().names) slots.emplace_back(Slot(number));
    return slots;
}

CharacterSkin::CharacterSkin(int id, std::string name, std::vector<SkinSlot> skinSlots)
    : id(id), name(std::move(name)), skinSlots(skinSlots.empty() ? EmptySlots() : std::move(skinSlots)) {}

const std::string& CharacterSkin::GetSkinNameInSlot(Slot slot) const {
    static const std::string nothing = "null";
    for (const SkinSlot& worn : skinSlots)
        if (worn.Slot() == slot) return worn.SkinName;
    return nothing;
}

std::vector<std::string> CharacterSkin::GetAllSkinNames() const {
    std::vector<std::string> names;
    for (const SkinSlot& worn : skinSlots) names.push_back(worn.SkinName);
    return names;
}

std::shared_ptr<CharacterSkin> CharacterSkin::Clone() const {
    return std::make_shared<CharacterSkin>(id, name, skinSlots);
}

} // namespace Game::Scripts::CharactersModule
