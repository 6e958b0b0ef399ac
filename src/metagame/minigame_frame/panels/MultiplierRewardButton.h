#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace Game::WinPanelModule::Scripts {

/// The button that offers as many diamonds again.
class MultiplierRewardButton : public Component {
public:
    void Initialize(int reward);
    Engine::Tween ShowButton();
    /// Three beats, or twice three.
    Engine::Tween PulseButton(bool halfAnimation);

    Event<> OnClick;

protected:
    void OnCreated() override;

private:
    Engine::Tween Beat();
    Engine::Tween ThreeBeats();

    Ref<Engine::Sprite> readySprite;
    Ref<Engine::Button> button;
    Ref<Engine::Image> buttonImage;
    Engine::Curve animationCurve; ///< how it grows in a beat
    Ref<Engine::Label> rewardText;
    FIELDS(readySprite, button, buttonImage, animationCurve, rewardText, OnClick)
};

} // namespace Game::WinPanelModule::Scripts
