/*
 * Keeps copies of randomly chosen templates moving through the sky: one that has left is put back
 * at a place of return, with a new speed and look. The base class does the copying, the check on
 * each frame and the random speeds and styles, while the clouds and the balloons say where a
 * drifter starts and returns. Everything works on the list that OnCreated fills, by index, so that
 * has to run first.
 */
#include "foundation/effects/SkyDrifters.h"

#include "engine/tween/LookTween.h"

using namespace Engine;

COMPONENT(SkyDrifters, Component, RepositionCloud, SetCloudSpeed)
COMPONENT(CloudsControler, SkyDrifters)
COMPONENT(BallonsController, SkyDrifters)

/// Either may be the larger one.
static float Between(float a, float b) { return Random::Float(std::min(a, b), std::max(a, b)); }

void SkyDrifters::OnCreated() {
    if (count > 0 && templates.empty())
        return Log::Error(Text(Describe(), " has no templates: the sky stays empty"));
    for (int i = 0; i < count; ++i) {
        const Object& chosen = *templates[size_t(Random::Int(0, int(templates.size())))];
        // The position given here doesn't last: OnStarted spreads the copies out.
        drifters.push_back(CopyAt(chosen, {}, ParentObj.Get())->Get<Body>());
    }
}

void SkyDrifters::OnStarted() {
    RepositionCloud(-1);
    SetCloudSpeed(-1);
    SetParams({1, 1, 1, 1}, {1, 1}, 0);
}

void SkyDrifters::OnFrame() {
    for (int i = 0; i < int(drifters.size()); ++i) {
        if (!HasLeft(drifters[size_t(i)]->Position())) continue;
        RepositionCloud(i);
        SetCloudSpeed(i);
        Restyle(i, 0);
    }
}

// A negative index puts all of them at starting places. Otherwise one goes to its place of return,
// and an index beyond the list throws.
void SkyDrifters::RepositionCloud(int index) {
    if (index >= 0) return drifters.at(size_t(index))->SetPosition(PlaceOfReturn());
    for (const Ref<Body>& drifter : drifters) drifter->SetPosition(PlaceAtStart());
}

void SkyDrifters::SetCloudSpeed(int index) {
    const auto launch = [&](Body& body) {
        body.SetVelocity(Heading() * Between(min_velocity, max_velocity));
    };
    if (index >= 0) return launch(*drifters.at(size_t(index)));
    for (const Ref<Body>& drifter : drifters) launch(*drifter);
}

void SkyDrifters::SetParams(Color newColor, Vec2 newScaleRange, float seconds) {
    if (NearlyEqual(newColor, color)) return;
    color = newColor;
    scaleRange = newScaleRange;
    for (int i = 0; i < int(drifters.size()); ++i) Restyle(i, seconds);
}

void SkyDrifters::Recolor(int index, float seconds) {
    const Ref<SpriteRenderer> picture = drifters.at(size_t(index))->Get<SpriteRenderer>();
    // The given colour's own alpha is replaced, so drifters of one tint still differ.
    const Color to = color.WithAlpha(Between(min_a, max_a));
    // A tint still under way would go on writing over the new colour.
    Tween::KillAll(picture.Get());
    if (seconds > 0)
        LookTween::Tint(picture, to, seconds);
    else
        picture->color = to;
}

void SkyDrifters::Rescale(int index, float seconds) {
    Transform* drifter = drifters.at(size_t(index))->transform;
    const float to = Between(scaleRange.x, scaleRange.y);
    // Only tweens of the transform end here; the tint that Recolor may just have begun belongs to
    // the picture.
    Tween::KillAll(drifter);
    if (seconds > 0)
        Tween::Scale(drifter, to, seconds);
    else
        drifter->SetScale(to);
}

// ---- clouds ----

Vec2 CloudsControler::PlaceAtStart() const {
    return {Between(LeftBound + left_margin, RightBound + right_margin + offset_range),
            Between(min_y, max_y)};
}

Vec2 CloudsControler::PlaceOfReturn() const {
    // With RightBound 10, right_margin 2 and offset_range 5, x lies between 12 and 17.
    return {RightBound + right_margin + Between(0, offset_range), Between(min_y, max_y)};
}

void CloudsControler::Restyle(int index, float seconds) {
    Recolor(index, seconds);
    Rescale(index, seconds);
}

// ---- balloons ----

Vec2 BallonsController::PlaceAtStart() const {
    return {Between(min_x, max_x + offset_range), Between(UpBound, DownBound + offset_range)};
}

Vec2 BallonsController::PlaceOfReturn() const {
    // The sign of offset_range picks the side: with DownBound -5 and offset_range -3, y lies
    // between -8 and -5.
    return {Between(min_x, max_x + offset_range), DownBound + Between(0, offset_range)};
}
