/*
 * Works out speeds, clip lengths and screen proportions, and fades UI groups frame by frame with a
 * speed from CalcMultiplier.
 */
#include "framework/utility/ViewUtils.h"

#include "engine/draw/Animator.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Veil.h"

namespace KOZ {

float ViewUtils::CalcMultiplier(Vec3 current, Vec3 target, float seconds) {
    return seconds == 0 ? 0 : (target - current).Length() / seconds;
}
float ViewUtils::CalcMultiplier(float current, float target, float seconds) {
    return seconds == 0 ? 0 : std::abs(target - current) / seconds;
}

float ViewUtils::GetClipLength(const Engine::Animator& animator, std::string_view clipName) {
    if (const auto* clip = animator.clips ? animator.clips->Find(clipName) : nullptr) return clip->length;
    Log::Error(Text("Animator [", animator.object->name, "] have no clip with name: ", clipName));
    return 0;
}

float ViewUtils::GetAspectDelta(float narrowest, float widest) {
    const Ref<Engine::Camera> camera = Engine::Camera::Main();
    // The second test keeps clamp's bounds in order and the divisor above zero. With the default
    // bounds, a shape of 1.5 gives 0.375.
    if (!camera || widest <= narrowest) return 0;
    return (std::clamp(camera->Aspect(), narrowest, widest) - narrowest) / (widest - narrowest);
}

Steps ViewUtils::FadeAction(Ref<Engine::Group> group, float opacity, float seconds, Callback<> then,
                            bool toggleObject) {
    opacity = std::clamp(opacity, 0.f, 1.f);
    if (toggleObject && opacity > 0.99f) group->object->SetActive(true);
    if (seconds <= 0) group->SetOpacity(opacity);
    // Measured once, so the fade is even: from 0.2 to 1 in 2 seconds it is 0.4 a second.
    const float speed = CalcMultiplier(group->opacity, opacity, seconds);
    // The group is tested again after every frame, as it may go away meanwhile; then() is called
    // even so. The loop ends on exact equality, so MoveTowards has to land on the target and not
    // pass it.
    while (group && group->opacity != opacity) {
        group->SetOpacity(Engine::MoveTowards(group->opacity, opacity, speed * Time::RealDelta()));
        co_await NextFrame();
    }
    if (group && toggleObject && opacity < 0.01f) group->object->SetActive(false);
    then();
}

} // namespace KOZ
