/*
 * Plays what the model has already become: the layers' heights still show the state before the
 * pour, and the difference between the two is what gets animated. PourOut runs Pouring as a
 * coroutine, which tilts, drains while the target's PourIn raises its layers, and then comes
 * upright and calls back. UpdateState skips the animation and sets heights and cork straight from
 * the model.
 */
#include "minigames/drawing_art/water_colour_sort/flask/FlaskAnimator.h"

#include "engine/tween/Timeline.h"
#include "foundation/sounds/VoicePlayer.h"

namespace Game::DrawClub::WaterColorSort {

using Engine::Ease;
using Engine::Timeline;
using Engine::Tween;
using KOZ::AudioController;

COMPONENT(FlaskAnimator, Component)

constexpr float shakeAngle = 8;    // degrees
constexpr float shakeTime = 0.08f; // s to each side
constexpr float dripTime = 0.5f;   // s for which it stays tilted after the stream has ended

void FlaskAnimator::UpdateState() {
    for (size_t i = 0; i < liquids.size(); ++i) {
        Vec3 scale = liquids[i]->Scale();
        scale.y = i < flaskModel->liquids.size() ? 1 : 0;
        liquids[i]->SetScale(scale);
    }
    cork->SetActive(IsSorted(flaskModel->liquids));
}

void FlaskAnimator::CheckLiquidsPosition(bool toLeft) {
    const float foot = liquids.front()->LocalPosition().x;
    // Already on the wanted side, so a repeated call changes nothing. With toLeft, a foot at 0.4
    // goes to -0.4, and one at -0.4 stays.
    if (toLeft ? foot <= 0 : foot >= 0) return;
    const auto mirror = [](Transform& part) { part.SetLocalX(-part.LocalPosition().x); };
    for (const auto& layer : liquids) {
        mirror(*layer);
        for (Object* child : layer->object->Children()) mirror(*child->transform);
    }
}

std::vector<Ref<Transform>> FlaskAnimator::ShownLayers() const {
    auto shown = liquids;
    // Height 0 means hidden, which is why drained layers have to end at exactly 0.
    std::erase_if(shown, [](const Ref<Transform>& layer) { return layer->Scale().y == 0; });
    return shown;
}

void FlaskAnimator::PourOut(bool toLeft, int number, Ref<FlaskAnimator> target, Callback<> done) {
    // A shake still running would turn the same transform as the tilt.
    refusing.Kill();
    CheckLiquidsPosition(toLeft);
    Start(Pouring(toLeft, number, std::move(target), std::move(done)));
}

Steps FlaskAnimator::Pouring(bool toLeft, int number, Ref<FlaskAnimator> target, Callback<> done) {
    const float tilt = toLeft ? angle : -angle;
    // Of the bare number, not of the degrees: 60 and 66 keep a layer high, but 55 would flatten it.
    const float tiltedHeight = std::abs(std::cos(tilt));
    const auto stream = toLeft ? leftLiquidDrop : rightLiquidDrop;
    // Taken from the heights, not from the model, which has lost the poured liquids already; the
    // layers to drain are the last ones here.
    auto layers = ShownLayers();

    for (const auto& layer : layers) {
        // Turned against the flask by the same angle, the layers stay level while it tilts.
        Tween::Turn(layer, {0, 0, -tilt}, duration / 2);
        Tween::ScaleY(layer, tiltedHeight, duration / 2);
    }
    co_await Tween::Turn(flaskTransform, {0, 0, tilt}, duration);

    stream->object->SetActive(true);
    AudioController::PlaySound("SFX_juice_in_plastic_cup");
    // Not awaited: the target fills while this flask drains, both within pourInDuration.
    target->PourIn();
    const Timeline draining(this);
    for (int i = 0; i < number; ++i) {
        // The topmost goes first, and the layers share the time: two take 0.25 s each of the 0.5.
        draining.Add(Tween::ScaleY(layers.back(), 0, pourInDuration / float(number)).Ease(Ease::Linear));
        layers.pop_back();
    }
    co_await draining;
    stream->object->SetActive(false);
    co_await Seconds(dripTime);

    // Only the layers that are left grow back to full height; the drained ones stay at 0 but are
    // turned back with the rest.
    for (const auto& layer : layers) Tween::ScaleY(layer, 1, duration / 2);
    for (const auto& layer : liquids) Tween::Turn(layer, {}, duration / 2);
    co_await Tween::Turn(flaskTransform, {}, duration);
    done();
}

void FlaskAnimator::PourIn() {
    // Calling UpdateState on this flask before would make both numbers equal, and nothing would
    // rise.
    const size_t had = ShownLayers().size(), has = flaskModel->liquids.size();
    const Timeline rising(this);
    for (size_t i = had; i < has; ++i)
        rising.Add(Tween::ScaleY(liquids[i], 1, pourInDuration / float(has - had)).Ease(Ease::Linear));
    if (IsSorted(flaskModel->liquids)) rising.Call(this, &FlaskAnimator::Celebrate);
}

void FlaskAnimator::Refuse() {
    AudioController::PlaySound("clack");
    // A second refusal starts the shake anew instead of running two at once on one transform.
    refusing.Kill();
    refusing = Timeline(this)
                   .Add(Tween::Turn(flaskTransform, {0, 0, shakeAngle}, shakeTime))
                   .Add(Tween::Turn(flaskTransform, {0, 0, -shakeAngle}, shakeTime))
                   .Add(Tween::Turn(flaskTransform, {0, 0, shakeAngle}, shakeTime))
                   .Add(Tween::Turn(flaskTransform, {}, shakeTime));
}

void FlaskAnimator::Celebrate() {
    AudioController::PlaySound("SFX_give_ice_cream_VUB");
    filledParticle->Play();
    cork->SetActive(true);
    ::Game::Scripts::Services::VoicePlayer::PlayVoiceIfSoundsNotPlaying(
        EnumerableExtensions::GetRandomElement(correctSounds));
}

} // namespace Game::DrawClub::WaterColorSort
