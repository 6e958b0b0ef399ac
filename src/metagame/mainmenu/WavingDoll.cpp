#include "metagame/mainmenu/WavingDoll.h"

#include "characters/looks/SkinSetter.h"
#include "engine/skeleton/WorldSkeleton.h"

namespace Game::MainMenu {

COMPONENT(WavingDoll, Toy)

void WavingDoll::OnStarted() {
    Toy::OnStarted();
    Engine::WorldSkeleton& doll = *Get<Engine::WorldSkeleton>();
    Scripts::CharactersModule::SkinSetter skins(&doll);
    for (const std::string& name : wears) skins.SetSkin(name);
    skins.ApplySkin();
    doll.Play(idle, true);
    CallAfter(greetsAfter, &WavingDoll::Answer);
}

void WavingDoll::OnPointerDown(Engine::PointerEvent& event) {
    Toy::OnPointerDown(event);
    CancelCalls(); // she has greeted now
    Answer();
}

void WavingDoll::Answer() {
    Engine::WorldSkeleton& doll = *Get<Engine::WorldSkeleton>();
    doll.Play(answers[next++ % answers.size()], false);
    doll.GetAnimations().Add(0, idle, true);
}

} // namespace Game::MainMenu
