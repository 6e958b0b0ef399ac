#pragma once

#include "engine/draw/Material.h"

namespace Engine {

/// Passes the finished picture of the camera beside it through a material, while it is shown. The program's
/// `place` runs from 0,0 at the picture's lower left corner to 1,1, and `part` from the upper left one;
/// `Picture(part)` reads it anywhere. Later cameras, and canvases over all cameras, stay as they are.
class CameraFilter : public Component {
public:
    Ref<Material> material; ///< none: the picture stays as it is
    MaterialValues values;  ///< they win over the material's

    FIELDS(material, values)
};

} // namespace Engine
