#pragma once

namespace FreePainting {

/// Paint stays only on the colliders of objects that have this.
class DrawArea : public Component {
public:
    static bool CheckIsInArea(float x, float y);
};

} // namespace FreePainting
