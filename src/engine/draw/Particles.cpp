#include "engine/draw/Particles.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/draw/Spread.h"

namespace Engine {

COMPONENT(Particles, Renderer, Play, Stop, Pause, Clear)

constexpr size_t most = 1000; // of one component

float Particles::Between(Vec2 range) {
    chance ^= chance << 13;
    chance ^= chance >> 17;
    chance ^= chance << 5;
    return range.x + (range.y - range.x) * float(chance >> 8) / float(1 << 24);
}

void Particles::Play() {
    if (std::exchange(isPaused, false)) return;
    emits = true;
    time = due = 0;
    if (!chance) chance = uint32_t(object->Sequence()) * 2654435761u + 12345;
    Emit(burst);
}

void Particles::Clear() {
    all.clear();
    Stop();
}

void Particles::Emit(int count) {
    for (; count > 0 && all.size() < most; --count) {
        Particle one{};
        one.life = std::max(Between(life), 0.01f);
        one.color = startColor;
        one.size = Between(size);
        one.spin = Between(spin);
        one.sprite =
            sprites.empty() ? 0 : std::min(int(Between({0, float(sprites.size())})), int(sprites.size()) - 1);
        one.at = {Between({-area.x / 2, area.x / 2}), Between({-area.y / 2, area.y / 2})};
        const float angle = Radians(Between(direction));
        one.speed = Vec2(std::cos(angle), std::sin(angle)) * Between(speed);
        if (inWorld) {
            const Matrix& place = transform->World();
            one.z = place.at.z;
            one.at = place * Vec3(one.at);
            one.speed = place.Direction(Vec3(one.speed));
            one.size *= place.up.Length();
        }
        all.push_back(one);
    }
}

void Particles::OnShown() {
    Renderer::OnShown();
    if (playsAtOnce) Play();
}

void Particles::OnHidden() {
    Clear();
    Renderer::OnHidden();
}

void Particles::OnFrame() {
    if (isPaused) return;
    const float step = onRealTime ? Time::RealDelta() : Time::Delta();
    for (size_t i = 0; i < all.size();) {
        Particle& one = all[i];
        one.age += step;
        if (one.age >= one.life) {
            one = all.back();
            all.pop_back();
            continue;
        }
        one.speed += gravity * step;
        one.at += one.speed * step;
        one.turn += one.spin * step;
        ++i;
    }
    if (!emits) return;
    time += step;
    due += rate * step;
    const int whole = due > 0 ? int(std::min(due, float(most))) : 0;
    due -= float(whole);
    Emit(whole);
    if (duration > 0 && time >= duration) emits = false;
}

Rect Particles::Bounds() const {
    const Vec2 here = transform->Position();
    if (all.empty()) return {here.x, here.y, 0, 0};
    Vec2 low = all[0].at, high = low;
    float reach = 0;
    for (const Particle& one : all) {
        low = {std::min(low.x, one.at.x), std::min(low.y, one.at.y)};
        high = {std::max(high.x, one.at.x), std::max(high.y, one.at.y)};
        reach = std::max(reach, one.size);
    }
    const Rect bounds{low.x - reach, low.y - reach, high.x - low.x + 2 * reach, high.y - low.y + 2 * reach};
    return inWorld ? bounds : BoundsOf(bounds, transform->World());
}

void Particles::Draw(DrawList& list) {
    if (all.empty() || sprites.empty()) return;
    const Matrix parent = inWorld ? Matrix() : DrawnPlace(*transform);
    for (const Particle& one : all) {
        const Sprite* sprite = sprites[size_t(one.sprite) % sprites.size()].Get();
        if (!sprite) continue;
        const float part = one.age / one.life, scale = one.size * Spread(sizes, part, 1.f),
                    angle = Radians(one.turn);
        Matrix place;
        place.right = Vec3(std::cos(angle), std::sin(angle)) * scale;
        place.up = {-place.right.y, place.right.x};
        place.at = {one.at, one.z};
        list.Add(*sprite, inWorld ? place : parent * place, one.color * Spread(colors, part, Color()));
    }
}

} // namespace Engine
