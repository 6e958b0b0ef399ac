#include "minigames/water/snake/snakes/SnakeTail.h"

#include "engine/tween/Tween.h"
#include "framework/audio/AudioController.h"
#include "minigames/water/snake/snakes/BasePlayer.h"

namespace ZudoZizo::Snake {

using Engine::Tween;

COMPONENT(SnakeTail, Component)

constexpr float restScale = 0.45f, waveScale = 0.55f;
constexpr size_t neck = 2;           // lifebuoys that lie against their snake whenever it turns round
constexpr float shortestEdge = 0.1f; // units; of a single lifebuoy
constexpr float swellTime = 0.1f, shrinkTime = 0.07f;  // s
constexpr float waveStep = 0.11f, releaseStep = 0.02f; // s from one entry to the next

void SnakeTail::Init() {
    startPoint->object->SetActive(true);
    tailObjects.push_back(startPoint->transform);
}

void SnakeTail::UpdateTail() {
    if (tailObjects.empty()) return;
    Vec2 before = tailObjects.front()->Position();
    Vec2 beforeWas = before;
    Vec2 bearing = (std::exchange(lastHead, before) - before).Normalized();
    if (bearing == Vec2{}) bearing = {0, 1};

    std::vector<Vec2> points;
    for (size_t i = 1; i < tailObjects.size(); ++i) {
        Transform& entry = *tailObjects[i];
        const Vec2 was = entry.Position();
        // One that has just joined lies on the entry before, and has no bearing of its own yet.
        if (!NearlyEqual(was, beforeWas) && !NearlyEqual(was, before)) bearing = (was - before).Normalized();
        before += bearing * tailDistance;
        beforeWas = was;
        entry.SetPosition(before);
        // Whoever can cut herself swims alone, so that nobody misses the edge at her neck.
        if (i > neck || !player->isFailByHitTail) points.push_back(transform->ToLocal(before));
    }
    if (points.size() == 1) points.push_back(points[0] + Vec2{shortestEdge, 0});
    edgeCollider->SetPoints(std::move(points));
}

Steps SnakeTail::AnimateAddToTail(Ref<Lifebuoy> lifebuoy) {
    if (pickSound) KOZ::AudioController::PlaySound(pickSound);
    lifebuoy->transform->SetScale(0);
    for (size_t i = 0; i < tailObjects.size(); ++i) {
        const Ref<Transform> entry = tailObjects[i];
        Tween::Scale(entry, waveScale, swellTime).Then(entry.Get(), [entry] {
            Tween::Scale(entry, restScale, shrinkTime);
        });
        co_await Seconds(waveStep);
    }
    lifebuoy->transform->SetScale(restScale);
    lifebuoy->transform->SetPosition(tailObjects.back()->Position());
    lifebuoy->SetColor(tailColor);
    tailObjects.push_back(lifebuoy->transform);
}

void SnakeTail::HideTail(Callback<> done) {
    edgeCollider->SetEnabled(false);
    Start(HideAnimation(std::move(done)));
}

Steps SnakeTail::HideAnimation(Callback<> done) {
    for (size_t i = 0; i < tailObjects.size(); ++i) {
        if (const auto lifebuoy = tailObjects[i]->Get<Lifebuoy>()) lifebuoy->FreeSwim();
        co_await Seconds(releaseStep);
    }
    done();
}

bool SnakeTail::HitYourTail(const BasePlayer& snake) const { return &snake == GetPlayer().Get(); }

bool SnakeTail::Cuts(const BasePlayer& snake) const {
    return CompareCharacter(snake) || snake.isFailByHitTail;
}

void SnakeTail::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != playerTag) return;
    const auto snake = contact.object.Get<BasePlayer>();
    if (!snake || !Cuts(*snake)) return;
    snake->Hide();
    Log::Message(HitYourTail(*snake) ? "Your Tail" : "Opponent Hit" + object->name);
}

} // namespace ZudoZizo::Snake
