#pragma once

#include "clubs/dance_draw/draw/shredder/Shredder.h"
#include "location/core/MovableActivity.h"

namespace Location::DrawClub {

/// The ball of scraps that a finger pulls out of the shredder.
class BallPapersController : public Component {
public:
    bool IsCanDrag() const { return mashineForPaperController->StickersCounter() > 0; }
    /// Empties the shredder, and takes on the colours of its scraps.
    void OnBallStartDrag();
    /// Confetti.
    void OnBallEnsDrag();
    /// One by one, as far as both lists go.
    void ColoringPices(const std::vector<Ref<Object>>& picesFrom);

protected:
    void OnStarted() override;

private:
    Ref<MashineForPaperController> mashineForPaperController;
    Ref<Object> picesHolder;
    Ref<Object> confettiPrefab;
    FIELDS(mashineForPaperController, picesHolder, confettiPrefab)

    std::vector<Ref<Object>> pices;
};

/// It is seen only while a finger holds it.
class BallPapersActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDragEnd() override;

protected:
    void OnStarted() override;

private:
    Ref<BallPapersController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
