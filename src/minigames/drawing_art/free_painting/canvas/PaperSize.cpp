#include "minigames/drawing_art/free_painting/canvas/PaperSize.h"

#include "engine/draw/Display.h"
#include "engine/tween/LookTween.h"
#include "foundation/pictures/DrawnPicture.h"

namespace FreePainting {

COMPONENT(PaperSize, Component)

constexpr Vec2 plainView(23.1f, 13); // units that every screen shows; the scene file is made for it
constexpr float closeUp = 1.01f;     // of the frame's size
constexpr float closeUpTime = 0.8f;
constexpr float pixelsPerUnit = 40; // of the picture that is taken

void PaperSize::OnCreated() {
    height = camera->Size().y;
    const float more = std::max(height - plainView.y, 0.f);
    for (const auto& look : looks) look->size.y += more;
    area->SetSize(area->Size() + Vec2(0, more));
    const Vec3 aside(0, more / 2, 0);
    for (const auto& thing : above) thing->SetPosition(thing->Position() + aside);
    for (const auto& thing : below) thing->SetPosition(thing->Position() - aside);
    Engine::Display::onResized.Add(this, [this](int, int) { ShowAll(); });
}

void PaperSize::ShowAll() { camera->halfHeight = std::max(height, plainView.x / camera->Aspect()) / 2; }

void PaperSize::Admire() {
    const Vec2 frame = looks.back()->size * closeUp;
    const bool isFriendSeen = frame.y * camera->Aspect() > frame.x + 1; // then all of her
    const float width = isFriendSeen ? plainView.x : frame.x;
    const float halfHeight = std::max(frame.y, width / camera->Aspect()) / 2;
    Engine::Tween::To(camera, &Engine::Camera::halfHeight, halfHeight, closeUpTime)
        .Ease(Engine::Ease::InOutQuad);
    controls->blocksRays = false;
    for (const auto& group : inTheWay) Engine::LookTween::Fade(group, 0, closeUpTime / 2);
}

Ref<Engine::Texture> PaperSize::TakePicture() {
    lens->halfHeight = area->Size().y / 2;
    return TakeDrawnPicture(*lens, area->Size() * pixelsPerUnit);
}

} // namespace FreePainting
