#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/ClipArea.h"

namespace Game::WinPanelModule::Scripts {

/// A diamond pops up and slides aside, and the number of the reward comes out beside it.
class RewardPreview : public Component {
public:
    Engine::Tween Activate();

private:
    Ref<Engine::Rectangle> diamond;
    Ref<Engine::ClipArea> rectMask2D; ///< its left inset hides the number
    Vec2 diamondTargetPosition;
    float diamondSwipeDuration = 0.5f; ///< s
    float maskDuration = 0.3f;         ///< s
    float diamondShowDuration = 0.3f;  ///< s
    FIELDS(diamond, rectMask2D, diamondTargetPosition, diamondSwipeDuration, maskDuration,
           diamondShowDuration)
};

} // namespace Game::WinPanelModule::Scripts
