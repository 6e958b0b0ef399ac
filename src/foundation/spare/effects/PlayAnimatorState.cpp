#include "foundation/spare/effects/PlayAnimatorState.h"

#include "engine/draw/Animator.h"

namespace Game::Scripts::Common {

COMPONENT(PlayAnimatorState, Component, Play)

void PlayAnimatorState::Play() {
    const auto animators = object->GetAll<Engine::Animator>();
    const auto layer = size_t(std::max(Layer, 0));
    if (layer >= animators.size()) return Log::Warning(Text(Describe(), ": no animator for layer ", Layer));
    Engine::Animator& animator = *animators[layer];
    const float length = animator.ClipLength(animator.Current().empty() ? StateName : animator.Current());
    animator.CrossFade(StateName, NormalizedTransitionDuration * length);
}

} // namespace Game::Scripts::Common
