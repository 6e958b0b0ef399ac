#pragma once

#include "clubs/dance_draw/draw/paint/PaintingTexture.h"
#include "engine/draw/Camera.h"
#include "foundation/world/Stroke.h"

namespace Location::DrawClub {

constexpr float brushStep = 0.2f; ///< units from one dot of paint to the next; they are three times as wide

/// Turns the way of a brush into paint.
class IPaintProcess {
public:
    virtual ~IPaintProcess() = default;

    virtual void Init(Ref<Transform> linesParent, PaintingTexture& paintingTexture) = 0;
    /// From where the finger was to where it is.
    virtual void Process() = 0;
    /// At a point of the world.
    virtual void Process(Vec2 pos) = 0;
    /// The finger's next place begins a new stroke.
    virtual void LiftBrush() = 0;

    // Only for those that draw lines.
    virtual void StartProcess() {}
    virtual void FinishProcess(Callback<> callback) {}
    virtual void SetLineProperties(Color color, int order, float size, int indexBrush) {}
    virtual void SetLineSize(float size) {}
};

class APaintProcess : public IPaintProcess {
public:
    bool IsProcessStarted() const { return processStarted; }

protected:
    Ref<Engine::Camera> mainCamera;
    bool processStarted = false;
};

/// Reveals the hidden picture wherever a brush passes.
class PaintingProcessVariant : public APaintProcess {
public:
    void Init(Ref<Transform> linesParent, PaintingTexture& texture) override;
    void Process() override;
    void Process(Vec2 pos) override { paintingTexture->ChangeTextureForPainting(pos); }
    void LiftBrush() override { stroke.Lift(); }

private:
    Ref<PaintingTexture> paintingTexture;
    Stroke stroke;
};

} // namespace Location::DrawClub
