#pragma once

#include "engine/draw/Line.h"

/// Draws the way that its parent has come, with the Line beside it. The way counts in the parent's parent,
/// and so travels along with that, as a trail on a moving stage would.
class TrailRendererLocal : public Component {
public:
    using Needs = Engine::Companions<Engine::Line>;

    float distIncrement = 0.1f; ///< between two points, at least
    bool limitTrailLength = false;
    int maxPositions = 10; ///< if limited

    /// Empties it; it begins anew where the parent is.
    void ResetLine();
    void AddPoint(Vec3 point);
    /// Keeps the newest `length` points.
    void TruncatePositions(int length);

    FIELDS(distIncrement, limitTrailLength, maxPositions)

protected:
    void OnCreated() override { myLine = Get<Engine::Line>(); }
    void OnStarted() override { ResetLine(); }
    void OnLateFrame() override;

private:
    void StayBehind(const Transform& followed);

    Ref<Engine::Line> myLine;
    Vec3 lastPosition;
};
