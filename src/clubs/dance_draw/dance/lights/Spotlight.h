#pragma once

#include "engine/draw/SpriteRenderer.h"

namespace Location::RurerEdar {

/// A coloured light. It dims for a moment whenever its colour changes.
class Spotlight : public Component {
public:
    void ChangeColor(Color to);
    void ResetColor() { ChangeColor(startColor); }
    void Enable(bool on);

    FIELDS(color, spriteRenderers)

protected:
    void OnCreated() override;

private:
    Color color, startColor;
    std::vector<Ref<Engine::SpriteRenderer>> spriteRenderers; ///< its cones, drawn white
};

/// A spotlight that goes through its colours.
class SpotlightAnimation : public Spotlight {
public:
    /// Started twice, it changes twice as often until it is stopped.
    void StartPlay();
    void StopPlay();
    void NewColor();

protected:
    void OnStarted() override;

private:
    float timeChange = 1; ///< s between two colours
    std::vector<Color> changeColors;
    bool byOrder = false; ///< else by chance
    bool playOnStart = false;
    bool needOffLight = false; ///< dark once it is stopped
    size_t curentIndex = 0;    ///< the next colour in order
    FIELDS(timeChange, changeColors, byOrder, playOnStart, needOffLight)
};

} // namespace Location::RurerEdar
