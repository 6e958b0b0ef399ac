#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Veil.h"
#include "metagame/minigame_frame/match_start/Countdown.h"

namespace Game::WaterClub::WaterGun::Scripts {

/// How much water is left.
class ProgressBar : public Component {
public:
    /// 0 is empty, 1 full; it goes no further.
    void UpdateProgress(float part);

private:
    Ref<Engine::Rectangle> filler;
    Vec2 minSize, maxSize;
    FIELDS(filler, minSize, maxSize)
};

class ScoreView : public Component {
public:
    void SetScore(int score) { text->SetText(Text(score)); }

private:
    Ref<Engine::Label> text;
    FIELDS(text)
};

/// A "+1" or "-1" that pops up, rises and fades.
class ScoreEffectElement : public Component {
public:
    bool IsReadyForUsage() const { return isReady; }
    void Play(bool isCorrect, Vec3 position);

private:
    Ref<Engine::Label> label;
    Ref<Engine::Group> canvasGroup;
    Ref<Engine::Rectangle> rectangle;
    Color correctColor, wrongColor;
    std::string correctText = "+1", wrongText = "-1";
    float yAdditionalPos = 100; ///< units of the canvas that it rises
    FIELDS(label, canvasGroup, rectangle, correctColor, wrongColor, correctText, wrongText, yAdditionalPos)

    bool isReady = true;
};

/// Shows what a hit was worth. It makes as many texts as are seen at once, and uses them again.
class ScoreHitEffector : public Component {
public:
    /// At a point of the world.
    void Play(bool isCorrect, Vec3 position) { FreeElement().Play(isCorrect, position); }

private:
    ScoreEffectElement& FreeElement();

    Ref<Object> parent;
    Ref<ScoreEffectElement> effectPrefab;
    FIELDS(parent, effectPrefab)

    std::vector<Ref<ScoreEffectElement>> scoreEffectElements;
};

class UI : public Component {
public:
    Ref<ProgressBar> progressBar;
    Ref<ScoreHitEffector> scoreHitEffector;
    Ref<ScoreView> scoreView;
    Ref<MiniGames::Countdown> countdown;

    void Initialize(Ref<Engine::Camera> camera);

private:
    std::vector<Ref<Engine::Canvas>> canvasArray;
    FIELDS(progressBar, scoreHitEffector, scoreView, countdown, canvasArray)
};

/// A row of waves that rolls for ever. It jumps back unseen when its way is as long as its pattern.
class WaveEnvironmentAnimation : public Component {
public:
    void OnCreated() override;

private:
    float xTargetLocalPosition = 0;
    float speed = 1; ///< units/s
    FIELDS(xTargetLocalPosition, speed)
};

} // namespace Game::WaterClub::WaterGun::Scripts
