#include "metagame/minigame_frame/panels/RewardPreview.h"

#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"

namespace Game::WinPanelModule::Scripts {

using namespace Engine;

COMPONENT(RewardPreview, Component)

Tween RewardPreview::Activate() {
    const auto setInset = [this](float left) { rectMask2D->insets = {.left = left}; };
    return Timeline(this)
        .Add(Tween::Scale(diamond->transform, 1, diamondShowDuration).Ease(Ease::OutElastic))
        .Add(LookTween::MoveAnchored(diamond, diamondTargetPosition, diamondSwipeDuration))
        .With(Tween::Count(this, rectMask2D->insets.left, 0, maskDuration, setInset));
}

} // namespace Game::WinPanelModule::Scripts
