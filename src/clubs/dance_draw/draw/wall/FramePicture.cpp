#include "clubs/dance_draw/draw/wall/FramePicture.h"

namespace Location::DrawClub {

COMPONENT(FramePictureController, AStartTakerInializator)
COMPONENT(FramePictureActivity, HeldItem)

constexpr int hangingOrder = -3011; // behind the stickers, which are smaller

const ItemRules& FramePictureActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{.rows = {{{TakerType::WALL_CUSTOM_FRAME_HOLDER}, {Hang}, {GoHome}},
                                          {{TakerType::WALL_HOLDER}, {Lie}, {GoHome}},
                                          {{}, {}, {GoHome}}},
                                 .leavesNoPlace = {GoHome},
                                 .picked = {OrderZero}};
    return rules;
}

void FramePictureActivity::OnStarted() {
    if (pictureController) pictureController->SetOnTaker();
    HeldItem::OnStarted();
}

void FramePictureActivity::OnDragStart() {
    const Ref<ActivityTaker> from = currentTaker;
    HeldItem::OnDragStart();
    if (!isThisObject) return;
    startPosition = transform->Position();
    // A hook must know that it is back, or it would take a second one.
    startTaker = from && from->takerType == TakerType::WALL_CUSTOM_FRAME_HOLDER ? from : nullptr;
}

void FramePictureActivity::OnDragEnd() {
    if (!isThisObject) return;
    HeldItem::OnDragEnd();
    ChangeSortingOrder(hangingOrder);
}

} // namespace Location::DrawClub
