#include "minigames/dance_music/instruments/shared/Listener.h"

#include "foundation/world/PointerSystem.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(Listener, Component)

constexpr float turnTime = 0.08f; // s
constexpr float lookTime = 0.8f;  // s

void Listener::OnStarted() {
    if (face) rest = face->LocalPosition();
    for (const auto& played :
         stage->object->GetAllBelow<::Game::Scripts::PointerSystem::PointerEventForwarder>())
        for (Event<>* touch : {&played->OnPointerDownEvent, &played->OnPointerEnterEvent})
            touch->Add(this, [this, place = played->transform] { Hear(*place); });
}

void Listener::Hear(const Transform& played) {
    const bool isMine = object->IsBelow(*played.object);
    animator->Play(isMine ? "Laugh" : "Enjoy");
    if (face) Start(looking, LookAt(isMine ? transform->Position() : played.Position()));
}

Steps Listener::LookAt(Vec3 place) {
    const Vec2 way = Vec2(place - transform->Position());
    const float length = way.Length();
    turning.Kill();
    turning =
        Engine::Tween::MoveLocal(face, rest + Vec3(length > 0 ? way * (reach / length) : Vec2()), turnTime);
    co_await Seconds(lookTime);
    turning = Engine::Tween::MoveLocal(face, rest, turnTime * 2);
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
