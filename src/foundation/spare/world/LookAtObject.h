#pragma once

#include "engine/Engine.h"

/// Keeps its forward axis on another object, with its top upwards.
class LookAtObject : public Component {
public:
    Ref<Transform> looakAtObject; ///< none: it stays as it is

    FIELDS(looakAtObject)

protected:
    void OnFrame() override;
};
