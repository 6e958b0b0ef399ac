#include "characters/looks/StandingPose.h"

namespace Game::Scripts::CharactersModule {

std::string SkinNameFor(std::string skinName, StandingPose pose) {
    std::string_view find = "3_4_", put = "front_";
    if (pose == StandingPose::ThreeQuarters) std::swap(find, put);
    for (size_t at = 0; (at = skinName.find(find, at)) != std::string::npos; at += put.size())
        skinName.replace(at, find.size(), put);
    return skinName;
}

CharacterSkin& ChangeStandingTo(CharacterSkin& skin, StandingPose pose) {
    for (SkinSlot& slot : skin.SkinSlots()) slot.SkinName = SkinNameFor(slot.SkinName, pose);
    return skin;
}

} // namespace Game::Scripts::CharactersModule
