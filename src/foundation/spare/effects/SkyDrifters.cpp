#include "foundation/spare/effects/SkyDrifters.h"

#include "engine/tween/LookTween.h"

using namespace Engine;

COMPONENT(SkyDrifters, Component, RepositionCloud, SetCloudSpeed)
COMPONENT(CloudsControler, SkyDrifters)
COMPONENT(BallonsController, SkyDrifters)

void SkyDrifters::OnCreated() {
    if (count > 0 && templates.empty())
        return Log::Error(Text(Describe(), " has no templates: the sky stays empty"));
    for (int i = 0; i < count; ++i) {
        const Object& chosen = *templates[size_t(Random::Int(0, int(templates.size())))];
        if (!chosen.Get<Body>() || !chosen.Get<SpriteRenderer>())
            return Log::Error(Text(Describe(), ": ", chosen.name, " needs a Body and a picture to drift"));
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

void SkyDrifters::RepositionCloud(int index) {
    if (index >= 0) return drifters.at(size_t(index))->SetPosition(PlaceOfReturn());
    for (const Ref<Body>& drifter : drifters) drifter->SetPosition(PlaceAtStart());
}

void SkyDrifters::SetCloudSpeed(int index) {
    const auto launch = [&](Body& body) {
        body.SetVelocity(Heading() * Random::Float(min_velocity, max_velocity));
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
    const Color to = color.WithAlpha(Random::Float(min_a, max_a));
    Tween::KillAll(picture.Get());
    if (seconds > 0)
        LookTween::Tint(picture, to, seconds);
    else
        picture->color = to;
}

void SkyDrifters::Rescale(int index, float seconds) {
    Transform* drifter = drifters.at(size_t(index))->transform;
    const float to = Random::Float(scaleRange.x, scaleRange.y);
    Tween::KillAll(drifter);
    if (seconds > 0)
        Tween::Scale(drifter, to, seconds);
    else
        drifter->SetScale(to);
}

// ---- clouds ----

Vec2 CloudsControler::PlaceAtStart() const {
    return {Random::Float(LeftBound + left_margin, RightBound + right_margin + offset_range),
            Random::Float(min_y, max_y)};
}

Vec2 CloudsControler::PlaceOfReturn() const {
    return {RightBound + right_margin + Random::Float(0, offset_range), Random::Float(min_y, max_y)};
}

void CloudsControler::Restyle(int index, float seconds) {
    Recolor(index, seconds);
    Rescale(index, seconds);
}

// ---- balloons ----

Vec2 BallonsController::PlaceAtStart() const {
    return {Random::Float(min_x, max_x + offset_range), Random::Float(UpBound, DownBound + offset_range)};
}

Vec2 BallonsController::PlaceOfReturn() const {
    return {Random::Float(min_x, max_x + offset_range), DownBound + Random::Float(0, offset_range)};
}
