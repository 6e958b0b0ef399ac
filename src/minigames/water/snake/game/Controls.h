#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"
#include "minigames/water/snake/game/SaveResult.h"

namespace ZudoZizo::Snake {

/// Makes the button beside it choose a mode.
class ChooseType : public Component {
public:
    Event<GameType> OnSelected;

private:
    void OnCreated() override;

    GameType gameType = GameType::ScoreByTime;
    FIELDS(gameType)
};

/// How many lifebuoys the player has taken: as a bar that fills, or as a number. Neither is seen at first.
class CountPanel : public Component {
public:
    Event<> Added;

    void InitSlider(int max);
    void InitCounter() { countImage->SetActive(true); }
    /// One more.
    void ChangeText();

private:
    void OnCreated() override;

    Ref<Object> countObject, countImage;
    Ref<Engine::Slider> slider;
    Ref<Engine::Label> finalCount, currentCount, countText;
    int current = 0;
    FIELDS(countObject, countImage, slider, finalCount, currentCount, countText)
};

} // namespace ZudoZizo::Snake
