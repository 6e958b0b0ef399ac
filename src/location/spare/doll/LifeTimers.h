#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Slider.h"
#include "location/core/doll/PersonageController.h"

// For clubs that hold only so many dolls: the one whom the player cares for least goes back into the panel
// when her time is up.

namespace Location {

/// A bar on a doll that shrinks until her time is up. It counts in units of the bar's width.
class PersonageLifeIndicatorController : public Component {
public:
    Event<> finishTime;

    void Initialize();
    /// Full again, and waiting.
    void ResetTimer();
    void StartDecreaseLifeTimer() { Start(running, Shrink()); }
    /// Fills up to the time that is left, then shrinks.
    void StartIncreaseLifeTimer() { Start(running, Grow()); }
    void StopRoutine() { Engine::Stop(std::exchange(running, nullptr)); }
    void AddTime(float amount) { mainTime = std::min(mainTime + amount, maxScale); }
    /// Hidden it stands still; started again it goes on.
    void Hide() { SetPaused(true); }
    void Show() { SetPaused(false); }

    float TimeLeft() const { return mainTime; }

private:
    Steps Shrink();
    Steps Grow();
    void ShowWidth(float width);
    void SetPaused(bool paused);

    Ref<Object> timePanel;
    Ref<Engine::SpriteRenderer> sliderImage;
    float speed = 0.02f; ///< units/s
    float minScale = 0, maxScale = 2.4f;
    float mainTime = 0;
    bool isActive = false, isPaused = false;
    Running running;
    FIELDS(timePanel, sliderImage, speed, minScale, maxScale)
};

/// The same with a slider on the screen, in seconds.
class PersonageLifeTimeController : public Component {
public:
    Event<> finishTime;

    void Initialize();
    void ResetTimer();
    void AddTime(float minutes);
    /// The slider moves to the time that is left.
    void FillSlider();
    void FillInStart() { slider->SetSilently(slider->Max()); }
    void StartTime();
    void StopTime();
    void Enable(bool on) { lifetimePanel->SetActive(on); }
    /// Seconds; what is left is rounded to hundredths by this.
    float GetLifetime();
    /// Says that the time is up, whatever is left.
    void Finish() { finishTime.Raise(); }

private:
    Steps CountDown();

    Ref<Object> lifetimePanel;
    Ref<Engine::Slider> slider;
    Ref<Engine::Particles> particleEffect; ///< while the slider fills
    float startTime = 5;                   ///< minutes
    float mainTime = 0;
    bool isActive = false;
    Running running;
    Engine::Tween filling;
    FIELDS(lifetimePanel, slider, particleEffect, startTime)
};

/// Sends a doll back into the panel when her time is up; a spark flies after her.
class PersonageHider : public Component {
public:
    static inline Event<int> hidden; ///< the id of her record

    void Hide();

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void Fly();

    Ref<PersonageController> personageController;
    Ref<PersonageLifeIndicatorController> lifeTime;
    Ref<Object> particle; ///< not below the doll, who is hidden first
    FIELDS(personageController, lifeTime, particle)
};

/// Chooses whose time runs when more dolls come than there is room for.
class DollsLifeTimerActivator : public Component {
public:
    int maxDollsInScene = 12;

    void OnDollAdd(PersonageController& doll);
    void OnDollRemove(PersonageController& doll);
    /// Starts the time of one more doll, if any may go.
    void ActivateIndicator();
    /// The number that the next doll would have, from 1.
    int GetCurrentIndex() const { return int(dolls.size()) + 1; }

    FIELDS(maxDollsInScene)

private:
    /// Of those with whom the player had least to do any one, but never the newest.
    Ref<PersonageController> GetLowerPriorityDoll();

    std::vector<Ref<PersonageController>> dolls, dollsToRemove;
    Ref<PersonageController> lastDoll;
};

} // namespace Location
