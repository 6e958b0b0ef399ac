#include "minigames/drawing_art/numbers_painting/boosters/BoosterHandlers.h"

#include "foundation/time/CoroutineExtensions.h"
#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"

namespace Game::DrawClub::NumbersPainting {

using ::Game::Scripts::Extensions::CoroutineExtensions;

constexpr Vec3 brushAtRest{-20, 0, 0};

BoostersHandlerRedirect::BoostersHandlerRedirect(BoosterButtonsHolder& holder) {
    holder.OnPressed.Add(this, &BoostersHandlerRedirect::Redirect);
}

void BoostersHandlerRedirect::Redirect(Booster booster) {
    const auto found = std::ranges::find(boosterHandlers, booster, &IBoosterHandler::GetBooster);
    if (found != boosterHandlers.end()) (*found)->HandleActivation();
}

LampHandler::LampHandler(Ref<ICameraScaler> camera, Ref<Puzzle> toPaint)
    : cameraScaler(std::move(camera)), puzzle(std::move(toPaint)) {
    puzzle->OnPuzzlePartColored.Add(this, [this](int) {
        if (cameraScaler->IsAtTarget() && !puzzle->GetLabelInReach()) cameraScaler->ReScale();
    });
}

void BucketHandler::HandleActivation() {
    puzzle->ForceColorCurrentNumber();
    KOZ::AudioController::PlaySound(AudioMaterials::BUCKET_USAGE);
}

ToolHandler::ToolHandler(BoosterUsageFlag& flag, Ref<ICameraHandler> camera,
                         IGameCompletionNotifier& notifier)
    : boosterUsageFlag(flag), cameraHandler(std::move(camera)) {
    notifier.OnCompleted.Add(this, [this](GameCompletionType) {
        isGameCompleted = true;
        PutAway();
    });
}

void ToolHandler::Lock() {
    boosterUsageFlag.IsCanBeUsed = false;
    cameraHandler->InputsEnabled = false;
    cameraHandler->ReScale();
}

void ToolHandler::Unlock() {
    if (isGameCompleted) return;
    cameraHandler->InputsEnabled = true;
    boosterUsageFlag.IsCanBeUsed = true;
}

void BrushHandler::HandleActivation() {
    Lock();
    brushPainter->transform->SetPosition({});
    brushPainter->object->SetActive(true);
    CoroutineExtensions::DelayedCall(*brushPainter, DURATION, {this, &BrushHandler::End});
}

void BrushHandler::End() {
    PutAway();
    Unlock();
}

void BrushHandler::PutAway() {
    brushPainter->object->SetActive(false); // which also ends its wait
    brushPainter->transform->SetPosition(brushAtRest);
}

BombHandler::BombHandler(BoosterUsageFlag& flag, Ref<BombPainter> bomb, Ref<ICameraHandler> camera,
                         IGameCompletionNotifier& notifier)
    : ToolHandler(flag, std::move(camera), notifier), bombPainter(std::move(bomb)) {
    bombPainter->OnCompleted.Add(this, [this] { Unlock(); });
}

void BombHandler::HandleActivation() {
    Lock();
    bombPainter->object->SetActive(true);
}

} // namespace Game::DrawClub::NumbersPainting
