/*
 * Measures the hand's moves and plays them by name. Init stores the lengths once the template's
 * skeleton is there, and the gestures use them later to time their tweens. A missing skeleton or
 * move is logged and gives a length of 0 rather than stopping the game.
 */
#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

void FingerUtils::Init(const Ref<Engine::SkeletonData>& data) {
    // One move stands for its whole family: Swipe_Up also times the other swipes, and Zoom_In the
    // pinch, so their clips need equal lengths to stay in step.
    SWIPE_ANIM_LEENGTH = GetAnimLength(data, "Swipe_Up");
    TAP_ANIM_LENGTH = GetAnimLength(data, "Tap");
    TAP_DOWN_ANIM_LENGTH = GetAnimLength(data, "Tap_Down");
    TAP_UP_ANIM_LENGTH = GetAnimLength(data, "Tap_Up");
    SHAKE_ANIM_LENGTH = GetAnimLength(data, "Shake");
    ZOOM_ANIM_LENGTH = GetAnimLength(data, "Zoom_In");
    DOUBLE_TAP_ANIM_LENGTH = GetAnimLength(data, "Double_Tap");
    TWIST_ANIM_LENGTH = GetAnimLength(data, "Twist_ClockWise");
    POINT_ANIM_LENGTH = GetAnimLength(data, "Point_Up");
    WIPE_ANIM_LENGTH = GetAnimLength(data, "Wipe");
    CIRCLE_ANIM_LENGTH = GetAnimLength(data, "Circle_ClockWise");
}

float FingerUtils::GetAnimLength(const Ref<Engine::SkeletonData>& data, std::string_view name) {
    if (!data) {
        Log::Error(
            R"x(Finger Manager Is Not Initialised. Call  "FingerManager.Init()" in the main thread once)x");
        return 0;
    }
    if (const Engine::RigAnimation* animation = data->GetRig()->FindAnimation(name)) return animation->length;
    Log::Error(Text("the finger has no move \"", name, "\""));
    return 0;
}

void FingerUtils::SetSkeletonAnimation(Engine::SkeletonPlayer* skeleton, std::string_view clip1,
                                       std::string_view clip2, bool loop) {
    if (!skeleton) return Log::Message("SetAnimation: Anim is null");
    // An empty first name leaves the current move running, and the second is ignored too.
    if (clip1.empty()) return;
    // The first clip loops only when it is alone. With "Tap", "Idle" and true, Tap plays once and
    // Idle repeats; with an empty second name, Tap itself repeats.
    skeleton->Play(clip1, loop && clip2.empty());
    if (!clip2.empty()) skeleton->GetAnimations().Add(0, clip2, loop);
}

Ref<Engine::TrackEntry> FingerUtils::SetAnimationAtRandomFrame(Engine::AnimationState& state, int track,
                                                               std::string_view name, bool loop) {
    Ref<Engine::TrackEntry> entry = state.Set(track, name, loop);
    // The move has to be set first, because its duration bounds the random time.
    entry->SetTime(Random::Float(0, entry->Duration()));
    return entry;
}

} // namespace KOZ_Tutorials
