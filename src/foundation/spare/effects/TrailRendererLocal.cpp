#include "foundation/spare/effects/TrailRendererLocal.h"

COMPONENT(TrailRendererLocal, Component, ResetLine)

void TrailRendererLocal::ResetLine() {
    myLine->points.clear();
    AddPoint(transform->Parent()->LocalPosition());
}

void TrailRendererLocal::AddPoint(Vec3 point) {
    myLine->points.push_back(point);
    if (limitTrailLength) TruncatePositions(maxPositions);
    lastPosition = point;
}

void TrailRendererLocal::TruncatePositions(int length) {
    std::vector<Vec2>& points = myLine->points;
    points.erase(points.begin(), points.end() - std::clamp(length, 0, int(points.size())));
}

void TrailRendererLocal::OnLateFrame() {
    const Transform& followed = *transform->Parent();
    if (Distance(followed.LocalPosition(), lastPosition) > distIncrement) AddPoint(followed.LocalPosition());
    StayBehind(followed);
}

/// Undoes the parent's own place, or the line would be carried along instead of lying where it has been.
void TrailRendererLocal::StayBehind(const Transform& followed) {
    const auto inverse = [](float scale) { return scale != 0 ? 1 / scale : 1; };
    const Vec3 scale = followed.Scale(), shrink{inverse(scale.x), inverse(scale.y), inverse(scale.z)};
    const Engine::Quaternion back = followed.LocalTurn().Inverse();
    const bool isMirrored = scale.x * scale.y < 0;
    transform->SetLocalPosition(back * -followed.LocalPosition() * shrink);
    transform->SetLocalTurn(isMirrored ? followed.LocalTurn() : back);
    transform->SetScale(shrink);
}
