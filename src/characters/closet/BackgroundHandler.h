#pragma once

#include "engine/Engine.h"
#include "foundation/Kinds.h"

namespace FittingScene {

/// The room behind the doll, with her podium: each club has its own.
class BackgroundHandler : public Component {
public:
    /// Nothing is seen for what is no club.
    void SetBackgroundImage(LocationType locationType);

private:
    Ref<Object> water, dance, sport, draw;
    FIELDS(water, dance, sport, draw)
};

} // namespace FittingScene
