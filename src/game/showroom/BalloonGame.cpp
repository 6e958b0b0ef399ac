#include "game/showroom/BalloonGame.h"

namespace Showroom {

COMPONENT(BalloonGame, Component, Hit)

constexpr int reward = 30;         // diamonds
constexpr float panelDelay = 1.5f; // s in which she cheers

void BalloonGame::OnStarted() {
    const auto opponent = Contestant::OpponentFrom(enemies);
    Contestant::Player().Dress(*doll);
    Contestant::Master(opponent).Dress(*rival);

    preview->Complete.Add(this, [this](auto) { countdown->Activate(); });
    countdown->OnComplete.Add(this, &BalloonGame::Begin);
    preview->Activate(opponent);
}

void BalloonGame::Begin() {
    balloon->SetActive(true);
    lesson->Init();
}

void BalloonGame::Hit() {
    lesson->NextStep();
    praise->Say({"well_done"});
    if (--hitsLeft == 0) Start(Win());
}

Steps BalloonGame::Win() {
    PayReward(reward);
    balloon->SetActive(false);
    doll->Get<Engine::SkeletonPlayer>()->Play("happy_finish_1", true);
    co_await Seconds(panelDelay);
    WinPanelFactory::CreateWinPanel("Showroom/WIN PANEL-Balloon", Scenes::WaterClubLocation, reward);
}

} // namespace Showroom
