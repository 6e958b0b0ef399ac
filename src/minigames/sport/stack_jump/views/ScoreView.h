#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Veil.h"

namespace Game::StackJump {

/// The score in large digits. It appears with the first point, and dims between changes.
class ScoreView : public Component {
public:
    bool powerMode = false; ///< it pulses while it changes

    int Score() const { return score; }
    void SetScore(int to);
    void UpdateScore();

private:
    void Pulse();
    void ShowDigits();

    std::vector<Ref<Engine::Image>> numberImages; ///< the ones first
    std::vector<Ref<Engine::Sprite>> digitsSprites;
    Ref<Transform> container;
    Ref<Engine::Group> canvasGroup;
    FIELDS(numberImages, digitsSprites, container, canvasGroup)

    Engine::Tween pulse, fade;
    int score = 0;
    bool isHidden = true;
};

} // namespace Game::StackJump
