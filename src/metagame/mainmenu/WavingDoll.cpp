#include "metagame/mainmenu/WavingDoll.h"

#include "engine/skeleton/WorldSkeleton.h"

namespace Game::MainMenu {

COMPONENT(WavingDoll, Toy)

void WavingDoll::OnStarted() {
    Toy::OnStarted();
    Engine::WorldSkeleton& doll = *Get<Engine::WorldSkeleton>();
    auto skin = std::make_shared<Engine::Skin>(object->name);
    for (const std::string& name : wears)
        if (const auto part = doll.GetRig().FindSkin(name))
            skin->Add(*part);
        else
            Log::Warning(Text(object->name, " can't wear \"", name, "\""));
    doll.SetSkin(skin);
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
