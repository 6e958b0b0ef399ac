#include "metagame/mainmenu/Toy.h"

#include "framework/audio/AudioController.h"

namespace Game::MainMenu {

COMPONENT(Toy, Component, Hop)

constexpr float hopTime = 0.45f; // s
constexpr int hopSwings = 2;

void Toy::OnStarted() { size = transform->Scale(); }

void Toy::Hop() {
    hopping.Kill();
    transform->SetScale(size); // a hop that was broken off leaves it larger
    hopping = Engine::Tween::Wobble(transform, size * hop, hopTime, hopSwings);
    if (!sound.empty()) KOZ::AudioController::PlaySound(sound);
    if (throws) throws->Play();
}

} // namespace Game::MainMenu
