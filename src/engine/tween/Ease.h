#pragma once

namespace Engine {

/// How a change runs between its start and its end. "In" begins slowly, "Out" ends slowly; "Back" and
/// "Elastic" go beyond the end for a while.
enum class Ease {
    Linear,
    InSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutQuart,
    OutExpo,
    InCirc,
    OutCirc,
    InBack,
    OutBack,
    OutElastic,
};

/// How far a change has come after `part` (0 to 1) of its time. Exactly 0 at the start and 1 at the end.
float Eased(Ease ease, float part);

} // namespace Engine
