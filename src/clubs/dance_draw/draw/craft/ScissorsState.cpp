#include "clubs/dance_draw/draw/craft/ScissorsState.h"

#include "clubs/dance_draw/draw/wall/StickerSources.h"
#include "framework/services/CoroutineExtensions.h"
#include "framework/services/DelayedCallHandler.h"
#include "location/core/doll/PersonageController.h"

namespace Location::DrawClub {

constexpr float cutTime = 7.5f;    // s
constexpr float stickerHeight = 2; // units above her feet

SccissorsActivityState::SccissorsActivityState(PersonageController& doll)
    : UseActivityState(doll, {.move = Move::Once, .stay = {cutTime, cutTime}, .getsUp = true}) {}

void SccissorsActivityState::Play(MovableActivity& item) {
    UseActivityState::Play(item);
    const Ref<StickersCreator> creator = item.Get<StickersCreator>();
    if (!creator) return;
    const auto create = [creator, feet = Ref<Transform>(doll.transform)] {
        creator->CreateSticker({feet->Position().x, feet->Position().y + stickerHeight, 0});
    };
    // The call is hers: this state may be gone by then.
    creationRoutine = KOZ::DelayedCallHandler::Invoke({&doll, create}, cutTime);
}

void SccissorsActivityState::StopPlay() {
    KOZ::CoroutineExtensions::Kill(creationRoutine);
    UseActivityState::StopPlay();
}

} // namespace Location::DrawClub
