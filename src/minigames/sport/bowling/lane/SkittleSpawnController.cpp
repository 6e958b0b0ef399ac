#include "minigames/sport/bowling/lane/SkittleSpawnController.h"

#include "framework/Utils.h"

namespace Game::Bowling {

COMPONENT(SkittleSpawnController, Component)

void SkittleSpawnController::Init() {
    for (int made = 0; made < CountSkittles(); ++made) {
        skittles.push_back(Engine::Copy(*prefab, parent.Get())->Get<Skittle>());
        skittles.back()->OnGround.Add(this, &SkittleSpawnController::Add);
    }
    ResetSkittles();
}

void SkittleSpawnController::OnHidden() {
    for (const Ref<Skittle>& skittle : skittles)
        if (skittle) skittle->OnGround.Remove(this, &SkittleSpawnController::Add);
}

void SkittleSpawnController::CheckPoints() {
    for (const Ref<Skittle>& skittle : skittles) skittle->CheckState();
}

void SkittleSpawnController::ResetSkittles() {
    ResetCount();
    for (size_t index = 0; index < skittles.size(); ++index) {
        skittles[index]->SetPosition(formation->points[index]);
        skittles[index]->Init();
    }
}

void SkittleSpawnController::HideSkittles() {
    for (const Ref<Skittle>& skittle : skittles) skittle->Hide();
}

float SkittleSpawnController::GetPositionXForHit() {
    KOZ::Utils::ShuffleThis(skittles);
    for (const Ref<Skittle>& skittle : skittles)
        if (!skittle->Checked()) return skittle->transform->Position().x;
    return 0;
}

} // namespace Game::Bowling
