#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "foundation/economy/CollectorCounterView.h"

namespace Game::RurerEdar::ConnectPair {

using Scripts::AnimatedObjectsFlightModule::CollectorCounterView;

/// The moves that are left, as a bar and a number.
class MovesProgressBar : public Component {
public:
    /// Full at once.
    void Initialize(int maxMoves);
    /// With more moves than the round began with, the bar stays full.
    void UpdateProgressBar(int currentMoves);
    /// The filler's size when this part of the moves is left.
    Vec2 UpdateFiller(float t) const { return Engine::Mix(fillerMinSize, fillerMaxSize, t); }

private:
    Ref<Engine::Rectangle> filler;
    Vec2 fillerMinSize, fillerMaxSize;
    Ref<Engine::Label> text;
    float fillerTweenDuration = 0.25f; ///< s
    Engine::Tween tween;
    int maxMovesCount = 0;
    FIELDS(filler, fillerMinSize, fillerMaxSize, text, fillerTweenDuration)
};

class UI : public Component {
public:
    Ref<CollectorCounterView> collectorCounterView; ///< what she has won so far
    Ref<MovesProgressBar> movesProgressBar;
    Ref<Engine::Label> movesText;

    void Initialize(const Ref<Engine::Camera>& camera);

private:
    std::vector<Ref<Engine::Canvas>> canvases;
    FIELDS(canvases, collectorCounterView, movesProgressBar, movesText)
};

} // namespace Game::RurerEdar::ConnectPair
