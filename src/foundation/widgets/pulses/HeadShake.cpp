#include "foundation/widgets/pulses/HeadShake.h"

namespace Game::Scripts::Components {

constexpr float tilt = 7; // degrees, at first
constexpr float seconds = 0.5f;
constexpr float swings = 2; // there and back; with 2.5 each of ten frames a second would find it at rest

void HeadShake::Play(Ref<Transform> what) {
    shaking.Complete();
    const auto show = [rest = what->LocalAngles()](Transform& it, float part) {
        const float turn = tilt * (1 - part) * std::sin(part * swings * 2 * Engine::pi);
        it.SetLocalAngles(rest + Vec3(0, 0, turn));
    };
    shaking = Engine::Tween::Count(what, 0, 1, seconds, show).Ease(Engine::Ease::Linear);
}

} // namespace Game::Scripts::Components
