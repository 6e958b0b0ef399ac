#include "engine/tween/Tween.h"

#include "engine/objects/Swell.h"

namespace Engine {

void RegisterTweens() {
    World::onTweens.Add(+[] {
        Motions::Run(Motion::Clock::Game);
        Motions::Run(Motion::Clock::Real);
    });
    World::onSimulate.Add(+[](float) { Motions::Run(Motion::Clock::Physics); });
    World::onQuit.Add(&Motions::Clear);
}

// ---- what changes ----

namespace {

/// Turns each angle the shortest way round.
class TurnMotion final : public Motion {
public:
    TurnMotion(Ref<Transform> what, Vec3 to) : what(std::move(what)), to(to) {}

private:
    void Begin() override {
        from = what->LocalAngles();
        by = {std::remainder(to.x - from.x, 360.f), std::remainder(to.y - from.y, 360.f),
              std::remainder(to.z - from.z, 360.f)};
    }
    void Show(double part, int) override { what->SetLocalAngles(part == 1 ? to : from + by * float(part)); }
    float Distance() override { return Begin(), by.Length(); }

    Ref<Transform> what;
    Vec3 from, to, by;
};

class JumpMotion final : public Motion {
public:
    JumpMotion(Ref<Transform> what, Vec3 to, float height, int jumps)
        : what(std::move(what)), to(to), height(height), jumps(jumps) {}

private:
    void Begin() override { from = what->Position(); }
    void Show(double part, int) override {
        float leap = float(part * jumps - std::floor(part * jumps));
        what->SetPosition(Between(from, to, part) + Vec3(0, height * 4 * leap * (1 - leap)));
    }
    float Distance() override { return Engine::Distance(what->Position(), to); }

    Ref<Transform> what;
    Vec3 from, to;
    float height;
    int jumps;
};

class PathMotion final : public Motion {
public:
    PathMotion(Ref<Transform> what, Path path) : what(std::move(what)), path(std::move(path)) {}

private:
    MeasuredPath Measured() const { return {path.local ? what->LocalPosition() : what->Position(), path}; }
    void Begin() override { way = Measured(); }
    void BeginRound() override { told = 0; }
    void Show(double part, int) override {
        Vec3 at = way.At(part);
        path.local ? what->SetLocalPosition(at) : what->SetPosition(at);
        int reached = way.PointsReached(part);
        while (told < reached && IsActive()) path.onPoint(told++);
        told = std::min(told, reached); // on its way back
    }
    float Distance() override { return Measured().Length(); }

    Ref<Transform> what;
    Path path;
    MeasuredPath way;
    int told = 0;
};

class WobbleMotion final : public Motion {
public:
    WobbleMotion(Ref<Transform> what, Vec3 by, int swings)
        : what(std::move(what)), by(by), swings(std::max(swings, 1)) {}

private:
    void Begin() override { from = what->Scale(); }
    void Show(double part, int) override {
        int swing = int(part * swings);
        float size = float(swings - swing) / float(swings) * std::sin(float(part * swings) * pi);
        what->SetScale(part == 0 || part == 1 ? from : from + by * size);
        Swell::Note(*what, from);
    }

    Ref<Transform> what;
    Vec3 from, by;
    int swings;
};

} // namespace

Tween Tween::Move(Ref<Transform> what, Vec3 to, float seconds) {
    return To(what, &Transform::Position, &Transform::SetPosition, to, seconds);
}
Tween Tween::MoveX(Ref<Transform> what, float to, float seconds) {
    return To(what, [](Transform& it) { return it.Position().x; }, &Transform::SetX, to, seconds);
}
Tween Tween::MoveY(Ref<Transform> what, float to, float seconds) {
    return To(what, [](Transform& it) { return it.Position().y; }, &Transform::SetY, to, seconds);
}
Tween Tween::MoveZ(Ref<Transform> what, float to, float seconds) {
    return To(what, [](Transform& it) { return it.Position().z; }, &Transform::SetZ, to, seconds);
}
Tween Tween::MoveLocal(Ref<Transform> what, Vec3 to, float seconds) {
    return To(what, &Transform::LocalPosition, &Transform::SetLocalPosition, to, seconds);
}
Tween Tween::MoveLocalX(Ref<Transform> what, float to, float seconds) {
    return To(what, [](Transform& it) { return it.LocalPosition().x; }, &Transform::SetLocalX, to, seconds);
}
Tween Tween::MoveLocalY(Ref<Transform> what, float to, float seconds) {
    return To(what, [](Transform& it) { return it.LocalPosition().y; }, &Transform::SetLocalY, to, seconds);
}
Tween Tween::Scale(Ref<Transform> what, Vec3 to, float seconds) {
    return To(what, &Transform::Scale, [](Transform& it, Vec3 scale) { it.SetScale(scale); }, to, seconds);
}
Tween Tween::Scale(Ref<Transform> what, float all, float seconds) {
    return Scale(std::move(what), {all, all, all}, seconds);
}
Tween Tween::ScaleX(Ref<Transform> what, float to, float seconds) {
    return To(
        what, [](Transform& it) { return it.Scale().x; },
        [](Transform& it, float x) { it.SetScale({x, it.Scale().y, it.Scale().z}); }, to, seconds);
}
Tween Tween::ScaleY(Ref<Transform> what, float to, float seconds) {
    return To(
        what, [](Transform& it) { return it.Scale().y; },
        [](Transform& it, float y) { it.SetScale({it.Scale().x, y, it.Scale().z}); }, to, seconds);
}
Tween Tween::Turn(Ref<Transform> what, Vec3 to, float seconds) {
    return Start<TurnMotion>(seconds, what.Get(), what, to);
}
Tween Tween::Spin(Ref<Transform> what, Vec3 by, float seconds) {
    return To(what, &Transform::LocalAngles, &Transform::SetLocalAngles, by, seconds).Relative();
}
Tween Tween::Jump(Ref<Transform> what, Vec3 to, float height, int jumps, float seconds) {
    return Start<JumpMotion>(seconds, what.Get(), what, to, height, jumps).Ease(Engine::Ease::Linear);
}
Tween Tween::Follow(Ref<Transform> what, Path path, float seconds) {
    return Start<PathMotion>(seconds, what.Get(), what, std::move(path));
}
Tween Tween::Wobble(Ref<Transform> what, Vec3 by, float seconds, int swings) {
    return Start<WobbleMotion>(seconds, what.Get(), what, by, swings).Ease(Engine::Ease::Linear);
}

// ---- how ----

const Tween& Tween::Ease(Engine::Ease ease) const {
    if (!motion) return *this;
    if (ease == Engine::Ease::Linear)
        motion->ease = nullptr;
    else
        motion->ease = [ease](float part) { return Eased(ease, part); };
    return *this;
}
const Tween& Tween::Ease(const Curve& curve) const {
    if (motion) motion->ease = [curve](float part) { return curve.At(part); };
    return *this;
}
const Tween& Tween::Flash(int times) const {
    if (motion)
        motion->ease = [times](float part) {
            float way = part * float(times), leg = std::floor(way);
            return int(leg) % 2 ? 1 - (way - leg) : part == 1 && times % 2 == 0 ? 0 : way - leg;
        };
    return *this;
}
const Tween& Tween::Delay(float seconds) const {
    if (motion) motion->delay = seconds;
    return *this;
}
const Tween& Tween::SetLoops(int times, Motion::Loops loops) const {
    if (motion) motion->rounds = times ? times : 1, motion->loops = loops;
    return *this;
}
const Tween& Tween::Loop(int times) const { return SetLoops(times, Motion::Loops::Restart); }
const Tween& Tween::BackAndForth(int times) const { return SetLoops(times, Motion::Loops::BackAndForth); }
const Tween& Tween::Onward(int times) const { return SetLoops(times, Motion::Loops::Onward); }
const Tween& Tween::Relative() const {
    if (motion) motion->relative = true;
    return *this;
}
const Tween& Tween::BySpeed() const {
    if (motion) motion->bySpeed = true;
    return *this;
}
const Tween& Tween::SetClock(Motion::Clock clock) const {
    if (motion) motion->clock = clock, motion->lastReading = Motions::Reading(clock);
    return *this;
}
const Tween& Tween::RealTime() const { return SetClock(Motion::Clock::Real); }
const Tween& Tween::PhysicsTime() const { return SetClock(Motion::Clock::Physics); }
const Tween& Tween::LinkTo(Ref<const Tracked> thing) const {
    if (motion) motion->LinkTo(thing.Get());
    return *this;
}
const Tween& Tween::Add(Motion::Moment moment, Callback<> call) const {
    if (motion) motion->Add(moment, std::move(call));
    return *this;
}

// ---- while it runs ----

void Tween::Kill() const {
    if (motion) motion->Kill();
}
void Tween::Complete() const {
    if (motion) Guarded(motion->target.Get(), "a tween", [&] { motion->Complete(); });
}
void Tween::Pause() const {
    if (motion) motion->Pause(true);
}
void Tween::Play() const {
    if (motion) motion->Pause(false);
}
void Tween::Restart() const {
    if (motion) motion->Restart();
}
Tween::operator Wait() const {
    return Until([tween = *this] { return !tween.IsActive(); });
}

// ---- many at once ----

namespace {

/// The calls of one may start or end others: those that ran before are visited.
template <class F> void Each(F&& visit) {
    for (size_t i = 0, count = Motions::All().size(); i < std::min(count, Motions::All().size()); ++i)
        if (std::shared_ptr<Motion> motion = Motions::All()[i]; motion && motion->IsActive()) visit(*motion);
}

} // namespace

bool Tween::Has(Ref<const Tracked> target) {
    bool found = false;
    Each([&](Motion& motion) { found |= motion.Has(target.Get()); });
    return found && target;
}
void Tween::KillAll(Ref<const Tracked> target) {
    if (target) Each([&](Motion& motion) { motion.KillOf(target.Get()); });
}
void Tween::PauseAll(Ref<const Tracked> target) {
    if (target)
        Each([&](Motion& motion) {
            if (motion.Has(target.Get())) motion.Pause(true);
        });
}
void Tween::PlayAll(Ref<const Tracked> target) {
    if (target)
        Each([&](Motion& motion) {
            if (motion.Has(target.Get())) motion.Pause(false);
        });
}
int Tween::PauseAll() {
    int count = 0;
    Each([&](Motion& motion) {
        count += !motion.paused;
        motion.Pause(true);
    });
    return count;
}
std::vector<Tween> Tween::AllPaused() {
    std::vector<Tween> paused;
    for (const auto& motion : Motions::All())
        if (motion && motion->IsActive() && motion->paused) paused.push_back(Tween(motion));
    return paused;
}

} // namespace Engine
