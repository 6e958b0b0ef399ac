#include "minigames/dance_music/instruments/shared/Listener.h"

#include "foundation/world/PointerSystem.h"
#include "minigames/dance_music/instruments/shared/Sounds.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(Listener, Component)
COMPONENT(Roll, Component)

constexpr float turnTime = 0.08f;    // s
constexpr float lookTime = 0.8f;     // s
constexpr double longestRest = 0.45; // s between two beats of a roll
constexpr double betweenRolls = 8;   // s from one that is noticed to the next

/// Calls for each thing below `stage` that is played from now on.
template <class Call> static void Listen(Component& listener, const Transform& stage, Call call) {
    for (const auto& played :
         stage.object->GetAllBelow<::Game::Scripts::PointerSystem::PointerEventForwarder>())
        for (Event<>* touch : {&played->OnPointerDownEvent, &played->OnPointerEnterEvent})
            touch->Add(&listener, [call, place = played->transform] { call(*place); });
}

void Listener::OnStarted() {
    if (face) rest = face->LocalPosition();
    Listen(*this, *stage, [this](const Transform& played) { Hear(played); });
    for (const auto& record : World::FindAll<BackgroundMusicButton>())
        record->OnBeat.Add(this, &Listener::Dance);
}

void Listener::Hear(const Transform& played) {
    if (animator->Current() == "Cheer") return;
    const bool isMine = object->IsBelow(*played.object);
    animator->Play(isMine ? "Laugh" : "Enjoy");
    if (face) Start(looking, LookAt(isMine ? transform->Position() : played.Position()));
}

void Listener::Dance() {
    if (animator->Current() != "Cheer") animator->Play("Enjoy");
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

void Roll::OnStarted() {
    Listen(*this, *stage, [this](const Transform&) { Count(); });
}

void Roll::Count() {
    const double now = Time::Now();
    if (now - std::exchange(lastBeat, now) > longestRest) beats = 0;
    if (++beats < wanted || now < nextRoll) return;
    nextRoll = now + betweenRolls;
    OnRoll.Raise();
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
