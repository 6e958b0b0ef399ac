#include "location/spare/doll/LifeTimers.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "framework/Utils.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageLifeIndicatorController, Component)
COMPONENT(PersonageLifeTimeController, Component, Finish)
COMPONENT(PersonageHider, Component)
COMPONENT(DollsLifeTimerActivator, Component)

constexpr float growth = 2;                          // units/s that the bar fills
constexpr float fillTime = 1;                        // s for the slider
constexpr float beforeFlight = 0.2f, flightTime = 1; // s

// ---- the bar ----

void PersonageLifeIndicatorController::Initialize() {
    mainTime = maxScale;
    ResetTimer();
}

void PersonageLifeIndicatorController::ResetTimer() {
    isActive = true;
    StopRoutine();
    ShowWidth(maxScale);
}

void PersonageLifeIndicatorController::ShowWidth(float width) {
    sliderImage->size.x = std::clamp(width, minScale, maxScale);
}

void PersonageLifeIndicatorController::SetPaused(bool paused) {
    isPaused = paused;
    timePanel->SetActive(!paused);
}

Steps PersonageLifeIndicatorController::Shrink() {
    while (isActive && mainTime > 0) {
        if (isPaused) co_return;
        mainTime -= Engine::Time::Delta() * speed;
        ShowWidth(mainTime);
        co_await NextFrame();
    }
    if (std::exchange(isActive, false)) finishTime.Raise();
}

Steps PersonageLifeIndicatorController::Grow() {
    if (!isActive) co_return;
    while (sliderImage->size.x < mainTime) {
        ShowWidth(sliderImage->size.x + growth * Engine::Time::Delta());
        co_await NextFrame();
    }
    StartDecreaseLifeTimer();
}

// ---- the slider ----

void PersonageLifeTimeController::Initialize() {
    Enable(true);
    ResetTimer();
}

void PersonageLifeTimeController::ResetTimer() {
    mainTime = startTime * 60;
    slider->SetRange(0, mainTime);
    slider->SetSilently(mainTime);
    isActive = true;
    StartTime();
}

void PersonageLifeTimeController::AddTime(float minutes) {
    mainTime = std::min(mainTime + minutes * 60, slider->Max());
}

float PersonageLifeTimeController::GetLifetime() {
    mainTime = float(std::nearbyint(double(mainTime) * 100) / 100); // halves go to the even digit
    return mainTime;
}

void PersonageLifeTimeController::FillSlider() {
    if (slider->Value() >= mainTime) return;
    if (particleEffect) particleEffect->Play();
    Engine::Stop(std::exchange(running, nullptr));
    filling.Kill();
    filling = Tween::Count(slider, slider->Value(), mainTime, fillTime, [this](float to) {
                  slider->SetSilently(to);
              }).Then(this, [this] {
        if (particleEffect) particleEffect->Stop();
        StartTime();
    });
}

void PersonageLifeTimeController::StartTime() { Start(running, CountDown()); }

void PersonageLifeTimeController::StopTime() { Engine::Stop(std::exchange(running, nullptr)); }

Steps PersonageLifeTimeController::CountDown() {
    while (isActive && mainTime > 0) {
        mainTime -= Engine::Time::Delta();
        slider->SetSilently(mainTime);
        co_await NextFrame();
    }
    if (std::exchange(isActive, false)) finishTime.Raise();
}

// ---- when it is up ----

void PersonageHider::OnShown() { lifeTime->finishTime.Add(this, &PersonageHider::Hide); }
void PersonageHider::OnHidden() { lifeTime->finishTime.Remove(this, &PersonageHider::Hide); }

void PersonageHider::Hide() {
    hidden.Raise(personageController->GetSkinIndex());
    personageController->ShowShine(false);
    particle->transform->SetPosition(personageController->transform->Position());
    personageController->ResetActions();
    personageController->Hide();
    particle->SetActive(true);
    Fly();
}

/// To where the panel is, at the lower right.
void PersonageHider::Fly() {
    const Vec3 corner = Engine::Camera::Main()->ScreenToWorld({float(Engine::Screen::width), 0});
    Tween::Move(particle->transform, {corner.x, corner.y}, flightTime).Delay(beforeFlight).Then(this, [this] {
        particle->SetActive(false);
    });
}

// ---- whose time runs ----

void DollsLifeTimerActivator::OnDollAdd(PersonageController& doll) {
    if (!doll.object->IsActive() || std::ranges::count(dolls, &doll)) return;
    dolls.emplace_back(&doll);
    lastDoll = &doll;
    if (int(dolls.size()) > maxDollsInScene) ActivateIndicator();
}

void DollsLifeTimerActivator::ActivateIndicator() {
    const auto chosen = GetLowerPriorityDoll();
    if (!chosen) return;
    dollsToRemove.push_back(chosen);
    if (auto timer = chosen->GetBelow<PersonageLifeIndicatorController>(true)) {
        timer->Initialize();
        timer->Show();
        timer->StartDecreaseLifeTimer();
    }
}

void DollsLifeTimerActivator::OnDollRemove(PersonageController& doll) {
    std::erase(dolls, &doll);
    std::erase(dollsToRemove, &doll);
}

static int Care(const PersonageController& doll) { return doll.priorityController.GetPriorityIndex(); }

Ref<PersonageController> DollsLifeTimerActivator::GetLowerPriorityDoll() {
    Ref<PersonageController> lowest;
    for (const auto& doll : KOZ::Utils::Shuffle(std::vector(dolls))) {
        const bool mayGo =
            doll && doll != lastDoll && doll->object->IsActive() && !std::ranges::count(dollsToRemove, doll);
        if (mayGo && (!lowest || Care(*doll) < Care(*lowest))) lowest = doll;
    }
    return lowest;
}

} // namespace Location
