#include "clubs/dance_draw/draw/shredder/PaperBall.h"

namespace Location::DrawClub {

using Engine::SpriteRenderer;

COMPONENT(BallPapersController, Component)
COMPONENT(BallPapersActivity, MovableActivity)

constexpr float confettiTime = 4; // s, by which the last of it has faded

void BallPapersController::OnStarted() {
    for (Object* scrap : picesHolder->Children()) pices.emplace_back(scrap);
}

void BallPapersController::OnBallStartDrag() {
    mashineForPaperController->ResetCuttingProcess();
    ColoringPices(mashineForPaperController->Pices());
}

void BallPapersController::ColoringPices(const std::vector<Ref<Object>>& picesFrom) {
    for (size_t i = 0; i < std::min(pices.size(), picesFrom.size()); ++i)
        pices[i]->Get<SpriteRenderer>()->color = picesFrom[i]->Get<SpriteRenderer>()->color;
}

void BallPapersController::OnBallEnsDrag() {
    Engine::Destroy(Engine::CopyAt(*confettiPrefab, transform->Position(), nullptr), confettiTime);
}

void BallPapersActivity::OnStarted() {
    MovableActivity::OnStarted();
    ShowImages(*object, false);
}

void BallPapersActivity::OnDragStart() {
    if (!controller->IsCanDrag()) return;
    MovableActivity::OnDragStart();
    ShowImages(*object, true);
    controller->OnBallStartDrag();
}

void BallPapersActivity::OnDragEnd() {
    if (!isThisObject) return;
    controller->OnBallEnsDrag();
    ShowImages(*object, false);
    MovableActivity::OnDragEnd();
}

} // namespace Location::DrawClub
