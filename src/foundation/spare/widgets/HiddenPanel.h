#pragma once

#include "engine/ui/Canvas.h"

/// Is seen only while the developer menu unlocks all progress.
class HiddenPanel : public Component {
public:
    FIELDS(hiddenCanvas)

protected:
    void OnCreated() override;

private:
    Ref<Engine::Canvas> hiddenCanvas;
};
