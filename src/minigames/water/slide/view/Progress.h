#pragma once

// The bar that shows who is ahead.

#include "engine/ui/Rectangle.h"
#include "minigames/water/slide/track/Chute.h"

namespace Game::WaterSlide {

class IProgressCalculation {
public:
    virtual ~IProgressCalculation() = default;
    /// 0 to 1.
    virtual float CalculateProgress() = 0;
};

using Progress = std::shared_ptr<IProgressCalculation>;

/// How far along the slide a racer has come.
class ProgressCalculation : public IProgressCalculation {
public:
    ProgressCalculation(Ref<Transform> racer, std::vector<Chute::Point> way)
        : racer(std::move(racer)), way(std::move(way)) {}
    float CalculateProgress() override;

private:
    float Away(size_t point) const { return Distance(way[point].at, Vec2(racer->Position())); }

    Ref<Transform> racer;
    std::vector<Chute::Point> way;
    size_t nearest = 0; ///< of the way's points
};

/// A racer's marker.
class ProgressIndicator : public Component {
public:
    void SetProgress(float t) {
        self->SetAnchoredPosition(Engine::Mix(startAnchoredPosition, endAnchoredPosition, t));
    }

private:
    Ref<Engine::Rectangle> self;
    Vec2 startAnchoredPosition, endAnchoredPosition;
    FIELDS(self, startAnchoredPosition, endAnchoredPosition)
};

class ProgressIndicationSystem : public Component {
public:
    void Initialize(Progress player, Progress enemy);
    void OnFrame() override;

private:
    Ref<ProgressIndicator> playerProgressIndicator, enemyProgressIndicator;
    Progress playerProgressCalculation, enemyProgressCalculation;
    FIELDS(playerProgressIndicator, enemyProgressIndicator)
};

} // namespace Game::WaterSlide
