#pragma once

// The bar that shows who is ahead.

#include "engine/ui/Rectangle.h"

namespace Game::WaterSlide {

class IProgressCalculation {
public:
    virtual ~IProgressCalculation() = default;
    /// 0 to 1.
    virtual float CalculateProgress() const = 0;
};

using Progress = std::shared_ptr<IProgressCalculation>;

/// How far to the right a racer has come.
class ProgressCalculation : public IProgressCalculation {
public:
    ProgressCalculation(Ref<Transform> transform, float startXPosition, float endXPosition)
        : transform(std::move(transform)), startXPosition(startXPosition), endXPosition(endXPosition) {}

    float CalculateProgress() const override {
        return Engine::InverseLerp(startXPosition, endXPosition, transform->Position().x);
    }

private:
    Ref<Transform> transform;
    float startXPosition, endXPosition;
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
