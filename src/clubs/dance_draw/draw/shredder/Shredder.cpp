#include "clubs/dance_draw/draw/shredder/Shredder.h"

#include "clubs/dance_draw/draw/wall/Sticker.h"
#include "clubs/dance_draw/draw/wall/StickerSources.h"
#include "engine/tween/Tween.h"
#include "foundation/pictures/PostersHolder.h"
#include "framework/Utils.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

using Engine::SpriteRenderer;
using Engine::Tween;
using ::Poster::Game::Scripts::Game::Poster::PostersHolder;

COMPONENT(MashineForPaperController, Component)
COMPONENT(MashineForPaperTaker, ActivityTaker)

constexpr float cutTime = 2;         // s
constexpr float stripsOutY = -0.35f; // in their parent
constexpr float stickerInY = -1.88f; // in the mouth
constexpr float sinkTime = 5;        // s; it is gone before it gets there

void MashineForPaperController::OnStarted() {
    cuttedPaperStartPosition = cuttedPaper->LocalPosition();
    AddPices();
}

void MashineForPaperController::AddPices() {
    for (Object* scrap : picesHolder->Children()) pices.emplace_back(scrap);
}

void MashineForPaperController::StartCuttingProcess() {
    if (!currentSticker) return;
    if (!currentSticker->Get<StickerController>()) return takerComponent->Release(*currentSticker);
    Start(Cut(currentSticker));
}

Steps MashineForPaperController::Cut(Ref<Activity> sticker) {
    cuttingInProcess = true;
    const StickerController& paper = *sticker->Get<StickerController>();
    const int poster = paper.ID;
    SetCuttedPaperColor(poster >= 0 ? StickersGenerator::GetMostCommonColor(*paper.StickerRenderer())
                                    : paper.stickerColor);
    Tween::MoveLocalY(cuttedPaper, stripsOutY, cutTime);
    Tween::MoveLocalY(sticker->transform, stickerInY, sinkTime);
    co_await Seconds(cutTime);

    sticker->BreakAction(takerComponent.Get());
    takerComponent->BreakAction(sticker.Get());
    Engine::Destroy(sticker->object);
    if (poster >= 0) PostersHolder::RemovePosterFromHolder(poster);
    PostersHolder::UnloadPostersFromMemory();
    Tween::KillAll(cuttedPaper);
    cuttedPaper->SetLocalPosition(cuttedPaperStartPosition);
    ActivatePices();
    cuttingInProcess = false;
    ++stickersCounter;
}

void MashineForPaperController::SetCuttedPaperColor(Color color) {
    targetStickerColor = cuttedPaperSpriteRenderer->color = color;
}

void MashineForPaperController::ActivatePices() {
    auto chosen = pices;
    std::erase_if(chosen, [](const Ref<Object>& scrap) { return scrap->IsActive(); });
    if (chosen.empty()) chosen = KOZ::Utils::Shuffle(pices);
    const int count = std::clamp(startPicesProcentToShow * int(pices.size()) / 100, 0, int(chosen.size()));
    chosen.resize(size_t(count));
    for (const auto& scrap : chosen) {
        scrap->SetActive(true);
        scrap->Get<SpriteRenderer>()->color = targetStickerColor;
    }
}

void MashineForPaperController::DeactivatePices() {
    for (const auto& scrap : pices) scrap->SetActive(false);
}

void MashineForPaperController::ResetCuttingProcess() {
    stickersCounter = 0;
    DeactivatePices();
}

void MashineForPaperTaker::Action(Activity& target) {
    controller->currentSticker = &target;
    controller->StartCuttingProcess();
    LocationSounds::PlayTakerSound(TakerType::MASHINE_FOR_PAPER);
}

} // namespace Location::DrawClub
