#include "characters/looks/StandingPose.h"

namespace Game::Scripts::CharactersModule {

CharacterSkin& ChangeStandingTo(CharacterSkin& skin, StandingPose pose) {
    std::string_view find = "3_4_", put = "front_";
    if (pose == StandingPose::ThreeQuarters) std::swap(find, put);
    for (SkinSlot& slot : skin.SkinSlots())
        for (size_t at = 0; (at = slot.SkinName.find(find, at)) != std::string::npos; at += put.size())
            slot.SkinName.replace(at, find.size(), put);
    return skin;
}

} // namespace Game::Scripts::CharactersModule
