#include "minigames/sport/bowling/lane/SkittleSpawnController.h"

#include "framework/Utils.h"

namespace Game::Bowling {

COMPONENT(SkittleSpawnController, Component)

void SkittleSpawnController::Init() {
    for (int made = 0; made < CountSkittles(); ++made) {
        skittleInstances.push_back(Engine::Copy(*prefab, parent.Get())->Get<Skittle>());
        skittleInstances.back()->OnGround.Add(this, &SkittleSpawnController::Add);
    }
    ResetSkittles();
}

void SkittleSpawnController::OnHidden() {
    for (const Ref<Skittle>& skittle : skittleInstances)
        if (skittle) skittle->OnGround.Remove(this, &SkittleSpawnController::Add);
}

void SkittleSpawnController::CheckPoints() {
    for (const Ref<Skittle>& skittle : skittleInstances) skittle->CheckState();
}

void SkittleSpawnController::ResetSkittles() {
    ResetCount();
    for (size_t index = 0; index < skittleInstances.size(); ++index) {
        skittleInstances[index]->SetPosition(skittleFormation->points[index]);
        skittleInstances[index]->Init();
    }
}

void SkittleSpawnController::HideSkittles() {
    for (const Ref<Skittle>& skittle : skittleInstances) skittle->Hide();
}

float SkittleSpawnController::GetPositionXForHit() {
    KOZ::Utils::ShuffleThis(skittleInstances);
    for (const Ref<Skittle>& skittle : skittleInstances)
        if (!skittle->Checked()) return skittle->transform->Position().x;
    return 0;
}

} // namespace Game::Bowling
