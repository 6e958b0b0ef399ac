#include "characters/fitting/UnsuitableSkins.h"

namespace FittingScene {

SETTINGS(UnsuitableSkinData, SettingsAsset)

using Game::Scripts::CharactersModule::CharacterSkin;

static bool Wears(const CharacterSkin& doll, const std::string& rule) {
    return std::ranges::any_of(doll.SkinSlots(), [&rule](const auto& slot) {
        return !slot.SkinName.empty() && rule.find(slot.SkinName) != rule.npos;
    });
}

std::vector<SkinItem> UnsuitableSkinData::Instantiate(std::vector<SkinItem> offer, LocationType club,
                                                      const CharacterSkin& doll) const {
    for (const UnsuitableSkin& rule : unsuitableSkins) {
        if (rule.LocationType != club || !Wears(doll, rule.SkinName)) continue;
        for (SkinItem& kind : offer)
            std::erase_if(kind.Variants, [&rule](const Ref<SkinItemButton>& thing) {
                return std::ranges::any_of(rule.Unsuitable, [&thing](const std::string& name) {
                    return name.find(thing->Skin()) != name.npos;
                });
            });
    }
    return offer;
}

} // namespace FittingScene
