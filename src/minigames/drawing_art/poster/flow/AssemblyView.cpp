#include "minigames/drawing_art/poster/flow/AssemblyView.h"

#include "engine/draw/Display.h"

namespace Game::Poster {

using KOZ::SmartAspectRatio;

COMPONENT(AssemblyView, Component, Approach)

constexpr float approachTime = 1; // s, as long as the poster slides in
constexpr float hopHeight = 0.8f; // units
constexpr int hops = 4;
constexpr float roomForHer = 0.75f; // of the way to 4:3; on wider screens panels lie where she would stand

void AssemblyView::Approach() {
    const Ref<Engine::Camera> camera = Get<Engine::Camera>();
    farSize = SmartAspectRatio::PlainSize(*camera);
    const Vec3 place = Vec3(nearPlace * Part()) + Vec3(0, 0, transform->Position().z);
    Engine::Tween::Move(transform, place, approachTime).Ease(Engine::Ease::InOutQuad);
    SmartAspectRatio::Zoom(camera, Engine::Mix(farSize, nearSize, Part()), approachTime)
        .Ease(Engine::Ease::InOutQuad);
    if (Part() > roomForHer)
        LeadOver();
    else if (Part() > 0)
        LeadAside();
    Engine::Display::onResized.Add(this, [this](int, int) { LookAgain(); });
}

void AssemblyView::LeadAside() {
    const Vec3 place = watcher->Position() + Vec3(watcherStep * Part(), 0, 0);
    Engine::Tween::Jump(watcher, place, hopHeight / 2, hops / 2, approachTime);
}

void AssemblyView::LeadOver() {
    const Vec3 size(watcherScale, watcherScale, 1);
    Engine::Tween::Scale(watcher, {-size.x, size.y, 1}, approachTime);
    Engine::Tween::Jump(watcher, watcherPlace, hopHeight, hops, approachTime).Then(this, [this, size] {
        watcher->SetScale(size); // from there she looks to the left
    });
}

void AssemblyView::LookAgain() {
    transform->SetPosition(Vec3(nearPlace * Part()) + Vec3(0, 0, transform->Position().z));
    SmartAspectRatio::SetPlainSize(*Get<Engine::Camera>(), Engine::Mix(farSize, nearSize, Part()));
}

} // namespace Game::Poster
