#include "minigames/sport/hoops/controls/InputButton.h"

#include "engine/tween/Timeline.h"
#include "engine/ui/Control.h"

namespace Game::SportClub::Hoops::Scripts {

using Engine::Tween;

COMPONENT(InputButton, Component)

constexpr float shrinkTime = 0.25f; // s, and as long to grow again

void InputButton::OnCreated() {
    Get<Engine::Button>()->onClick.Add(this, [this] {
        if (wish.Take()) OnClick.Raise(int(ID)); // a copy: listeners change it
    });
}

void InputButton::Initialize(int id, Color to) {
    ID = id;
    colorImage->color = color = to;
}

void InputButton::SetColor(Color to) {
    color = to;
    colorImage->isTouched = false; // a tap still means the colour that is seen
    changing.Kill();
    changing = Engine::Timeline(this)
                   .Add(Tween::Scale(transform, 0, shrinkTime))
                   .Call(this,
                         [this] {
                             colorImage->color = color;
                             colorImage->isTouched = true;
                         })
                   .Add(Tween::Scale(transform, 1, shrinkTime));
}

} // namespace Game::SportClub::Hoops::Scripts
