#include "minigames/sport/gymnastics/routine/GymnasticsGame.h"

#include "framework/Utils.h"

namespace SportClub::Gymnastics {

COMPONENT(GymnasticsGame, Component)

constexpr int reward = 30;                              // diamonds
constexpr float firstOfferDelay = 1, panelDelay = 1.5f; // s

void GymnasticsGame::OnShown() {
    CharacterInitialize();
    slider->FilledSlider.Add(&links, [this] { ShowFinalPanel(); });
    stepUIController->NextType.Add(&links, [this](GymnasticType type) { OnNextStep(type); });
    itemSpawner->ItemInDollPosition.Add(&links, [this](GymnasticType type) { StartStep(type); });
    itemSpawner->FinishTraining.Add(&links, [this](GymnasticType) { StopAnimate(); });
    countdown->OnComplete.Add(&links, [this] { Init(); });
}

void GymnasticsGame::OnStarted() {
    backgroundSound->PlayMusic();
    countdown->Activate();
}

void GymnasticsGame::CharacterInitialize() {
    const Contestant player = Contestant::Player(pose);
    player.Dress(*doll);
    skeletonAnimationHandler->Initialize(player);
}

void GymnasticsGame::Init() {
    KOZ::Utils::ShuffleThis(stepBases);
    stepBases.resize(size_t(stepUIController->StepCount()));

    std::vector<std::unique_ptr<StepUI>> strip;
    std::vector<GymnasticAnimations> exercises;
    std::vector<ElementVariant> variants;
    std::vector<GymnasticItem> items;
    for (const Ref<StepBase>& step : stepBases) {
        strip.push_back(std::make_unique<StepUI>(step->type, step->defaultSprite, step->activeSprite));
        exercises.push_back({step->type, step->animationNames, step->propsSkin});
        variants.push_back({step->type, step->activeSprite, step->defaultSprite});
        items.push_back(step->Item());
    }
    stepUIController->Initialize(std::move(strip));
    skeletonAnimationHandler->Initialize(std::move(exercises));
    createMovementItemsHandler->Initialize(std::move(variants));
    itemSpawner->Initialize(items);
    Start(OfferFirst());
}

Steps GymnasticsGame::OfferFirst() {
    co_await RealSeconds(firstOfferDelay);
    OnNextStep(stepBases.front()->type);
    tutorial->spawnItem->Init();
}

void GymnasticsGame::OnNextStep(GymnasticType type) {
    itemSpawner->SetItemToDoll(type);
    tutorial->SetOffer(itemSpawner->Offered().transform);
}

void GymnasticsGame::StartStep(GymnasticType type) {
    tutorial->spawnItem->NextStep();
    skeletonAnimationHandler->SetAnimation(type);
    createMovementItemsHandler->StartCreate(type);
}

void GymnasticsGame::StopAnimate() {
    createMovementItemsHandler->StopCreate();
    skeletonAnimationHandler->SetIdleAnimation();
}

void GymnasticsGame::ShowFinalPanel() {
    if (std::exchange(finished, true)) return;
    createMovementItemsHandler->Finish();
    skeletonAnimationHandler->SetCheerAnimation();
    PayReward(reward);
    Start(OpenPanel());
}

Steps GymnasticsGame::OpenPanel() {
    co_await RealSeconds(panelDelay);
    WinPanelFactory::CreateWinPanel(GymnasticsWinPanel, Scenes::SportClubLocation, reward);
}

} // namespace SportClub::Gymnastics
