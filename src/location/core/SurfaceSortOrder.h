#pragma once

#include "engine/Engine.h"

namespace Location {

/// Draws what lies higher on a table or a carpet behind what lies lower, by their order in the hierarchy. It
/// begins with its own children.
class SurfaceSortOrder : public Component {
public:
    void AddTransform(Transform& thing);
    void RemoveTransform(Transform& thing);
    /// At once; else it happens in the next frame.
    void Update();

protected:
    void OnStarted() override;
    void OnFrame() override { Update(); }

private:
    std::vector<Ref<Transform>> transformsOnSurface;
};

} // namespace Location
