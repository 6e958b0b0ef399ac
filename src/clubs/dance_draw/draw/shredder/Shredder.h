#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/ActivityTaker.h"

namespace Location::DrawClub {

/// The shredder: it draws a sticker in, deletes the poster that it shows, and heaps up scraps of its colour.
class MashineForPaperController : public Component {
public:
    Ref<Activity> currentSticker;

    bool CuttingInProcess() const { return cuttingInProcess; }
    /// Cut since it was last emptied.
    int StickersCounter() const { return stickersCounter; }
    const std::vector<Ref<Object>>& Pices() const { return pices; }

    /// What is no sticker is given back.
    void StartCuttingProcess();
    /// Empties it.
    void ResetCuttingProcess();
    void SetCuttedPaperColor(Color color);
    /// Shows the scraps of one cut; when all are shown already, as many change their colour.
    void ActivatePices();
    void DeactivatePices();

protected:
    void OnStarted() override;

private:
    void AddPices();
    Steps Cut(Ref<Activity> sticker);

    Ref<ActivityTaker> takerComponent;
    Ref<Transform> cuttedPaper; ///< the strips that come out
    Ref<Engine::SpriteRenderer> cuttedPaperSpriteRenderer;
    Ref<Object> picesHolder;          ///< its children are the scraps, hidden at first
    int startPicesProcentToShow = 10; ///< of all scraps, for each cut
    FIELDS(takerComponent, cuttedPaper, cuttedPaperSpriteRenderer, picesHolder, startPicesProcentToShow)

    std::vector<Ref<Object>> pices;
    Vec3 cuttedPaperStartPosition;
    Color targetStickerColor;
    bool cuttingInProcess = false;
    int stickersCounter = 0;
};

/// Its mouth. It takes nothing while it cuts.
class MashineForPaperTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity&) override { return !controller->CuttingInProcess(); }
    void Action(Activity& target) override;

private:
    Ref<MashineForPaperController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
