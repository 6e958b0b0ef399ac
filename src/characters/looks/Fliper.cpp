/*
 * Shows the mirrored variants of what a doll wears and takes them back. Flip looks up each skin of
 * the record in the rig and shows its entries whose attachment name contains "flip". It notes
 * their slots once each, so that ResetFlip returns just those to the rig's own placeholders.
 */
#include "characters/looks/Fliper.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(Fliper, Component)

void Fliper::Flip(const CharacterSkin& skin) {
    Engine::Skeleton& skeleton = Get<Engine::SkeletonPlayer>()->GetSkeleton();
    for (const SkinSlot& slot : skin.SkinSlots()) {
        const auto worn = skeleton.GetRig().FindSkin(slot.SkinName);
        if (!worn) continue;
        for (const Engine::SkinEntry& entry : worn->Entries()) {
            if (entry.attachment.find("flip") == std::string::npos) continue;
            skeleton.Show(entry.slot, entry.placeholder);
            if (std::ranges::count(flipped, entry.slot) == 0) flipped.push_back(entry.slot);
        }
    }
}

void Fliper::ResetFlip() {
    Engine::Skeleton& skeleton = Get<Engine::SkeletonPlayer>()->GetSkeleton();
    // The list is emptied as it is read, so a second reset finds nothing to do.
    for (const int slot : std::exchange(flipped, {}))
        skeleton.Show(slot, skeleton.GetRig().slots[size_t(slot)].placeholder);
}

} // namespace Game::Scripts::CharactersModule
