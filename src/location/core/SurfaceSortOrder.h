#pragma once

#include "engine/Engine.h"

namespace Location {

/// Draws what lies higher on a table or a carpet behind what lies lower, by their order in the hierarchy. It
/// begins with its own children.
class SurfaceSortOrder : public Component {
public:
    void AddTransform(Transform& thing);
    void RemoveTransform(Transform& thing);

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    std::vector<Ref<Transform>> transformsOnSurface;
};

} // namespace Location
