#include "framework/DoSmoothInstruction.h"

#include "framework/utility/ViewUtils.h"

namespace KOZ {

constexpr float nearEnough = 1e-5f;

DoSmoothInstruction::DoSmoothInstruction(Vec3 from, Vec3 to, float seconds)
    : startValue(from), current(from), target(to) {
    if (seconds > 0)
        speed = ViewUtils::CalcMultiplier(from, to, seconds);
    else
        current = to;
}

DoSmoothInstruction::DoSmoothInstruction(float from, float to, float seconds, Callback<float> change)
    : DoSmoothInstruction(Vec3(from, 0, 0), Vec3(to, 0, 0), seconds) {
    changeFloat = std::move(change);
}

DoSmoothInstruction::DoSmoothInstruction(Vec3 from, Vec3 to, float seconds, Callback<Vec3> change)
    : DoSmoothInstruction(from, to, seconds) {
    changeVector = std::move(change);
}

DoSmoothInstruction& DoSmoothInstruction::SetUnscaleTime(bool unscaled) {
    unscaledTime = unscaled;
    return *this;
}

DoSmoothInstruction& DoSmoothInstruction::SetLoop(int times, bool yoyo) {
    moreLoops = times > 0 ? times - 1 : times;
    likeYoyo = yoyo;
    return *this;
}

DoSmoothInstruction& DoSmoothInstruction::OnComplete(Callback<> call) {
    complete.push_back(std::move(call));
    return *this;
}

DoSmoothInstruction& DoSmoothInstruction::From() {
    std::swap(current, target);
    return *this;
}

void DoSmoothInstruction::Move() {
    float step = (unscaledTime ? Time::RealDelta() : Time::Delta()) * speed;
    Vec3 way = target - current;
    float distance = way.Length();
    current = distance <= step + nearEnough ? target : current + way * (step / distance);
}

bool DoSmoothInstruction::Advance() {
    if (speed != 0) Move();
    changeFloat(current.x);
    changeVector(current);
    if ((target - current).Length() > nearEnough) return true;
    if (moreLoops == 0) {
        for (const Callback<>& call : complete) call();
        return false;
    }
    if (likeYoyo)
        target = std::exchange(startValue, current);
    else
        current = startValue;
    if (moreLoops > 0) --moreLoops;
    return true;
}

} // namespace KOZ
