#include "minigames/sport/bowling/lane/SkittleSpawnController.h"

#include "framework/Utils.h"

namespace Game::Bowling {

COMPONENT(SkittleSpawnController, Component)

constexpr float betweenPins = 0.03f; // s

void SkittleSpawnController::Init() {
    for (int made = 0; made < CountSkittles(); ++made) {
        skittleInstances.push_back(Engine::Copy(*prefab, parent.Get())->Get<Skittle>());
        skittleInstances.back()->OnGround.Add(this, &SkittleSpawnController::Add);
        skittleInstances.back()->SetPosition(skittleFormation->points[made]);
        skittleInstances.back()->Init();
    }
}

void SkittleSpawnController::OnHidden() {
    for (const Ref<Skittle>& skittle : skittleInstances)
        if (skittle) skittle->OnGround.Remove(this, &SkittleSpawnController::Add);
}

void SkittleSpawnController::CheckPoints() {
    for (const Ref<Skittle>& skittle : skittleInstances) skittle->CheckState();
}

void SkittleSpawnController::ResetSkittles(float wait) {
    ResetCount();
    for (const Ref<Skittle>& skittle : skittleInstances) skittle->SetUp(wait += betweenPins);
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
