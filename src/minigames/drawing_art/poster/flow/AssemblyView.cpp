#include "minigames/drawing_art/poster/flow/AssemblyView.h"

#include "engine/draw/Display.h"

namespace Game::Poster {

using KOZ::SmartAspectRatio;

COMPONENT(AssemblyView, Component, Approach)

constexpr float approachTime = 1; // s, as long as the poster slides in

void AssemblyView::Approach() {
    const Ref<Engine::Camera> camera = Get<Engine::Camera>();
    farSize = SmartAspectRatio::PlainSize(*camera);
    const Vec3 place = Vec3(nearPlace * Part()) + Vec3(0, 0, transform->Position().z);
    Engine::Tween::Move(transform, place, approachTime).Ease(Engine::Ease::InOutQuad);
    SmartAspectRatio::Zoom(camera, Engine::Mix(farSize, nearSize, Part()), approachTime)
        .Ease(Engine::Ease::InOutQuad);
    Engine::Display::onResized.Add(this, [this](int, int) { LookAgain(); });
}

void AssemblyView::LookAgain() {
    transform->SetPosition(Vec3(nearPlace * Part()) + Vec3(0, 0, transform->Position().z));
    SmartAspectRatio::SetPlainSize(*Get<Engine::Camera>(), Engine::Mix(farSize, nearSize, Part()));
}

} // namespace Game::Poster
