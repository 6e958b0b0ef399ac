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
    const auto found = std::ranges::find(_boosterHandlers, booster, &IBoosterHandler::GetBooster);
    if (found != _boosterHandlers.end()) (*found)->HandleActivation();
}

void BucketHandler::HandleActivation() {
    _puzzle->ForceColorCurrentNumber();
    KOZ::AudioController::PlaySound(AudioMaterials::BUCKET_USAGE);
}

ToolHandler::ToolHandler(BoosterUsageFlag& flag, Ref<ICameraHandler> camera,
                         IGameCompletionNotifier& notifier)
    : _boosterUsageFlag(flag), _cameraHandler(std::move(camera)) {
    notifier.OnCompleted.Add(this, [this](GameCompletionType) {
        isGameCompleted = true;
        PutAway();
    });
}

void ToolHandler::Lock() {
    _boosterUsageFlag.IsCanBeUsed = false;
    _cameraHandler->InputsEnabled = false;
    _cameraHandler->ReScale();
}

void ToolHandler::Unlock() {
    if (isGameCompleted) return;
    _cameraHandler->InputsEnabled = true;
    _boosterUsageFlag.IsCanBeUsed = true;
}

void BrushHandler::HandleActivation() {
    Lock();
    _brushPainter->transform->SetPosition({});
    _brushPainter->object->SetActive(true);
    CoroutineExtensions::DelayedCall(*_brushPainter, DURATION, {this, &BrushHandler::End});
}

void BrushHandler::End() {
    PutAway();
    Unlock();
}

void BrushHandler::PutAway() {
    _brushPainter->object->SetActive(false); // which also ends its wait
    _brushPainter->transform->SetPosition(brushAtRest);
}

BombHandler::BombHandler(BoosterUsageFlag& flag, Ref<BombPainter> bomb, Ref<ICameraHandler> camera,
                         IGameCompletionNotifier& notifier)
    : ToolHandler(flag, std::move(camera), notifier), _bombPainter(std::move(bomb)) {
    _bombPainter->OnCompleted.Add(this, [this] { Unlock(); });
}

void BombHandler::HandleActivation() {
    Lock();
    _bombPainter->object->SetActive(true);
}

} // namespace Game::DrawClub::NumbersPainting
