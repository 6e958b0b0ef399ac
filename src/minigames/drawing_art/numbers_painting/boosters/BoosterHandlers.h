#pragma once

#include "minigames/drawing_art/numbers_painting/boosters/BoosterButtons.h"
#include "minigames/drawing_art/numbers_painting/painters/BombPainter.h"
#include "minigames/drawing_art/numbers_painting/painters/BrushPainter.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

/// What a booster does once it is paid for.
class IBoosterHandler {
public:
    virtual ~IBoosterHandler() = default;
    virtual Booster GetBooster() const = 0;
    virtual void HandleActivation() = 0;
};

/// Hands each press of the panel to that booster's handler.
class BoostersHandlerRedirect : public Engine::Tracked {
public:
    explicit BoostersHandlerRedirect(BoosterButtonsHolder& holder);
    void SetBoosterHandlers(std::vector<std::shared_ptr<IBoosterHandler>> handlers) {
        boosterHandlers = std::move(handlers);
    }

private:
    void Redirect(Booster booster);

    std::vector<std::shared_ptr<IBoosterHandler>> boosterHandlers;
};

/// Colours all that is left of the chosen number.
class BucketHandler : public IBoosterHandler {
public:
    explicit BucketHandler(Ref<Puzzle> puzzle) : puzzle(std::move(puzzle)) {}
    Booster GetBooster() const override { return Booster::Bucket; }
    void HandleActivation() override;

private:
    Ref<Puzzle> puzzle;
};

/// Flies to a white region of the chosen number, and back once none of them is left to colour there.
class LampHandler : public IBoosterHandler, public Engine::Tracked {
public:
    LampHandler(Ref<ICameraScaler> camera, Ref<Puzzle> puzzle);
    Booster GetBooster() const override { return Booster::Lamp; }
    void HandleActivation() override {
        cameraScaler->Zoom(puzzle->GetCurrentNumberTextPosition(), puzzle->GetCurrentNumberArea());
    }

private:
    Ref<ICameraScaler> cameraScaler;
    Ref<Puzzle> puzzle;
};

/// Base of the boosters that put a tool under the finger. Meanwhile the camera shows the whole picture and
/// stays, and no other booster works; once the picture is finished, both stay so.
class ToolHandler : public IBoosterHandler, public Engine::Tracked {
protected:
    ToolHandler(BoosterUsageFlag& flag, Ref<ICameraHandler> camera, IGameCompletionNotifier& notifier);
    void Lock();
    void Unlock();
    virtual void PutAway() = 0;

private:
    BoosterUsageFlag& boosterUsageFlag;
    Ref<ICameraHandler> cameraHandler;
    bool isGameCompleted = false;
};

class BrushHandler : public ToolHandler {
public:
    static constexpr float DURATION = 3; ///< s

    BrushHandler(BoosterUsageFlag& flag, Ref<BrushPainter> brush, Ref<ICameraHandler> camera,
                 IGameCompletionNotifier& notifier)
        : ToolHandler(flag, std::move(camera), notifier), brushPainter(std::move(brush)) {}
    Booster GetBooster() const override { return Booster::Brush; }
    void HandleActivation() override;

private:
    void End();
    void PutAway() override;

    Ref<BrushPainter> brushPainter;
};

class BombHandler : public ToolHandler {
public:
    BombHandler(BoosterUsageFlag& flag, Ref<BombPainter> bomb, Ref<ICameraHandler> camera,
                IGameCompletionNotifier& notifier);
    Booster GetBooster() const override { return Booster::Bomb; }
    void HandleActivation() override;

private:
    void PutAway() override { bombPainter->object->SetActive(false); }

    Ref<BombPainter> bombPainter;
};

} // namespace Game::DrawClub::NumbersPainting
